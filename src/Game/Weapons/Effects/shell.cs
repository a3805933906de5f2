namespace Ferrowind;

/// The case of a spent cartridge: it hops out, and tinkles on the floor. So many fly that they are no bodies: one look at the way ahead is enough.
public sealed class shell : Component
{
    const float Gravity = 20, Out = 3, Up = 6, Least = 0.8f, Most = 1.2f, Reach = 5, Deepest = 12;
    const float FromWall = -0.4f, Bounce = -0.35f, Slide = 0.5f, LeastBounce = 0.6f, Thickness = 0.03f, NearSound = 0.7f;

    /// Close to the eye it would be huge at the size that one notices on the ground.
    const float SizeInAir = 0.6f, SizeOnGround = 1.5f, Growth = 1.4f;

    static readonly Vector3 spin = new(700, 150, 1100);

    /// What stops it.
    public int mask;

    public DespawnBackToPool leaving = null!;

    Vector3 velocity, turning;
    float floor, wayToWall;
    bool isLying;

    protected override void OnEnable()
    {
        isLying = leaving.isOnInvisibleDesawnAllowed = false; // it leaves the shooter's view at once, and he may look down later
        Transform.LocalScale = new(SizeInAir);
        velocity = Transform.Right * Out * World.Random.Range(Least, Most) + Vector3.UnitY * Up * World.Random.Range(Least, Most);
        turning = spin * World.Random.Range(Least, Most);
        var (from, way) = (Transform.Position, Vector3.Normalize(velocity with { Y = 0 }));
        wayToWall = Physics.CastRay(from, way, Reach, mask, out var wall) ? wall.Distance - Thickness : float.PositiveInfinity;
        var landing = from + way * MathF.Min(wayToWall / 2, Reach / 2);
        floor = Physics.CastRay(landing, -Vector3.UnitY, Deepest, mask, out var ground) ? ground.Point.Y + Thickness : float.NegativeInfinity;
    }

    protected override void OnFrame()
    {
        if (isLying) return;
        float seconds = Time.Delta;
        velocity.Y -= Gravity * seconds;
        var step = velocity * seconds;
        wayToWall -= MathF.Sqrt(step.X * step.X + step.Z * step.Z);
        if (wayToWall < 0) (velocity, wayToWall) = (velocity with { X = velocity.X * FromWall, Z = velocity.Z * FromWall }, float.PositiveInfinity);
        var place = Transform.Position + step;
        if (place.Y < floor && velocity.Y < 0)
        {
            place.Y = floor;
            Land();
        }
        Transform.Position = place;
        Transform.LocalScale = new(MathF.Min(SizeOnGround, Transform.LocalScale.X + Growth * seconds));
        Transform.LocalRotation *= Orientation.FromAngles(turning * seconds);
    }

    void Land()
    {
        AudioManager.Instance.Live()?.PlaySFXIfNotPlaying(Constants.BulletDrop, Transform, NearSound);
        velocity = new(velocity.X * Slide, velocity.Y * Bounce, velocity.Z * Slide);
        turning *= Slide;
        if (velocity.Y > LeastBounce) return;
        isLying = leaving.isOnInvisibleDesawnAllowed = true;
        Transform.Angles = new(0, Transform.Angles.Y, 0);
    }
}
