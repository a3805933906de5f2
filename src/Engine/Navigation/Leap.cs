namespace Ferrowind.Engine.Navigation;

/// A way over a ladder or through the air, as it passes.
internal struct Leap
{
    const float ClimbSpeed = 4, Gravity = 20;

    readonly Vector3 start, end;
    readonly CrossingKind kind;
    readonly float duration;
    float time;

    public Leap(Vector3 start, Vector3 end, CrossingKind kind, float speed)
    {
        (this.start, this.end, this.kind) = (start, end, kind);
        float across = Across, down = MathF.Max(0, start.Y - end.Y);
        duration = kind == CrossingKind.Jump
            ? MathF.Max(across / speed, MathF.Sqrt(2 * down / Gravity))
            : (across + MathF.Abs(end.Y - start.Y)) / ClimbSpeed;
        duration = MathF.Max(duration, 0.1f);
    }

    public readonly bool IsOver => time >= duration;

    readonly float Across => Vector3.Distance(start with { Y = 0 }, end with { Y = 0 });

    public Vector3 Advance(float delta)
    {
        time = MathF.Min(time + delta, duration);
        return kind == CrossingKind.Jump ? InTheAir() : OnTheLadder();
    }

    readonly Vector3 InTheAir()
    {
        var place = Vector3.Lerp(start, end, time / duration);
        place.Y += Gravity / 2 * time * (duration - time); // the arc that a thrown stone makes
        return place;
    }

    /// Upwards it climbs first and steps off then; downwards the other way round.
    readonly Vector3 OnTheLadder()
    {
        float height = end.Y - start.Y, climbing = MathF.Abs(height) / ClimbSpeed, walking = duration - climbing;
        float climbed = height > 0 ? time / climbing : (time - walking) / climbing;
        float walked = height > 0 ? (time - climbing) / walking : time / walking;
        var place = Vector3.Lerp(start, end, walking > 0 ? Math.Clamp(walked, 0, 1) : 1);
        place.Y = start.Y + height * (climbing > 0 ? Math.Clamp(climbed, 0, 1) : 1);
        return place;
    }
}
