namespace Ferrowind;

/// Falls as it flies, and bursts at the latest when its fuse has burnt.
public sealed class grenade : Projectile
{
    public float waitTime = 2;

    protected override float Fuse => waitTime;

    public void explode() => Burst();
}
