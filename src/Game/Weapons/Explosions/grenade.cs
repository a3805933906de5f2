namespace Ferrowind;

/// Falls as it flies, and bursts at the latest when its fuse has burnt.
public sealed class grenade : Projectile
{
    public float waitTime = 2;

    double explodesAt;

    protected override void OnEnable()
    {
        explodesAt = Time.Now + waitTime;
        // It may have flown before.
        if (Object.Get<RigidBody>() is { } body) body.Velocity = body.AngularVelocity = Vector3.Zero;
    }

    protected override void OnFrame()
    {
        if (Time.Now >= explodesAt) explode();
    }

    public void explode() => Burst();
}
