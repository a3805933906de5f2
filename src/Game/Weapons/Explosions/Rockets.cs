namespace Ferrowind;

/// Sets rockets off.
public static class Rockets
{
    const string Rocket = "thrown/rocket";
    const float Mass = 1, SecondsOfFlight = 5;

    public static void Register(AssetStore assets) => assets.Register(Rocket, () =>
    {
        var flying = new SceneObject("Rocket") { Layer = World.Current.Layers.Number("Projectiles") };
        assets.Model("models/weapons/rocket")?.Copy(parent: flying.Transform);
        flying.Add<SphereCollider>(ball => ball.Radius = 0.1f);
        flying.Add<TimedDespawn>(despawn => despawn.delayTime = SecondsOfFlight);
        var body = flying.Add<RigidBody>(b => (b.Mass, b.Gravity, b.Swept) = (Mass, false, true));
        flying.Add<ParticleSystem>(p => p.Look = ParticleLook.ShellSmoke with { Rate = 40, Loops = true, Size = new(0.3f, 0.6f), Life = new(0.4f, 0.9f) });
        flying.Add<rocket>(r => (r.explosion, r.myRigidbody) = (assets.Load<SceneObject>(Explosives.Barrel)!, body));
        return flying;
    });

    public static void Launch(PlayerManager owner, int weaponId, float damage, Vector3 from, Quaternion rotation)
    {
        var template = World.Current.Assets.Load<SceneObject>(Rocket)!;
        var flying = World.Current.Pools[Constants.BulletPoolName].Spawn(template, from, rotation).Get<rocket>()!;
        (flying.owner, flying.sourceWeaponId, flying.damage) = (owner, weaponId, damage);
        flying.Launch();
    }
}
