/*
 * Spawns a blood stain from the bullet pool at the first contact of its particles, turned at
 * random about the surface's normal.
 */
namespace Ferrowind;

/// Leaves a stain where its drops land, at most ten at a time.
public sealed class BloodParticleEffect : Component
{
    const int MostDecals = 10, Turns = 360;

    public SceneObject bloodDecal = null!;

    protected override void OnParticleContact(ParticleContact[] contacts)
    {
        var pool = Pools[Constants.BulletPoolName];
        if (contacts is not [var first, ..] || pool.Out(bloodDecal) >= MostDecals) return;
        var turn = Quaternion.CreateFromAxisAngle(first.Normal, float.DegreesToRadians(World.Random.Range(0, Turns)));
        // Crossing parallel vectors gives zero, so a normal near X, such as (1, 0, 0), is crossed
        // with Z instead.
        var along = Vector3.Cross(first.Normal, MathF.Abs(first.Normal.X) < 0.9f ? Vector3.UnitX : Vector3.UnitZ);
        pool.Spawn(bloodDecal, first.Point, turn * Orientation.Towards(along, first.Normal));
    }
}
