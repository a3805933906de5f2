namespace Ferrowind.Engine.Navigation;

/// A way over a ladder or through the air, as it passes.
internal struct Leap
{
    const float ClimbSpeed = 4, Gravity = 20, Push = 7; // off the ground, for a jump upwards

    readonly float duration;
    float time;

    public Leap(Crossing way, float speed)
    {
        Way = way;
        float across = Across, up = way.To.Y - way.From.Y;
        duration = way.Kind == CrossingKind.Jump ? MathF.Max(across / speed, SecondsInTheAir(up)) : (across + MathF.Abs(up)) / ClimbSpeed;
        duration = MathF.Max(duration, 0.1f);
    }

    public Crossing Way { get; }
    public readonly bool IsOver => time >= duration;

    readonly float Across => Vector3.Distance(Way.From with { Y = 0 }, Way.To with { Y = 0 });

    public Vector3 Advance(float delta)
    {
        time = MathF.Min(time + delta, duration);
        return Way.Kind == CrossingKind.Jump ? InTheAir() : OnTheLadder();
    }

    static float SecondsInTheAir(float up) =>
        up > 0 ? (Push + MathF.Sqrt(MathF.Max(0, Push * Push - 2 * Gravity * up))) / Gravity : MathF.Sqrt(-2 * up / Gravity);

    readonly Vector3 InTheAir()
    {
        var place = Vector3.Lerp(Way.From, Way.To, time / duration);
        place.Y += Gravity / 2 * time * (duration - time); // the arc that a thrown stone makes
        return place;
    }

    /// Upwards it climbs first and steps off then; downwards the other way round.
    readonly Vector3 OnTheLadder()
    {
        float height = Way.To.Y - Way.From.Y, climbing = MathF.Abs(height) / ClimbSpeed, walking = duration - climbing;
        float climbed = height > 0 ? time / climbing : (time - walking) / climbing;
        float walked = height > 0 ? (time - climbing) / walking : time / walking;
        var place = Vector3.Lerp(Way.From, Way.To, walking > 0 ? Math.Clamp(walked, 0, 1) : 1);
        place.Y = Way.From.Y + height * (climbing > 0 ? Math.Clamp(climbed, 0, 1) : 1);
        return place;
    }
}
