namespace Ferrowind;

/// Flies until it touches something, or until its fuse has burnt.
public sealed class grenade : Bomb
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

    /// The hand that throws it doesn't set it off.
    protected override void OnContact(Contact contact)
    {
        if (contact.Other.Object.Root != owner) explode();
    }

    public void explode() => Burst();
}
