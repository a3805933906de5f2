namespace Ferrowind;

/// Sets rockets and gas bombs off.
public static class Rockets
{
    public const string Rocket = Thrown + "rocket";

    const string Thrown = "thrown/", Gasbomb = "gasbomb";
    const float Mass = 1, SecondsOfFlight = 5;

    static readonly ParticleLook trail = ParticleLook.ShellSmoke with { Rate = 90, Loops = true, Size = new(0.7f, 1), Growth = 1.8f, Life = new(0.4f, 0.9f) };
    static readonly ParticleLook green = trail with { Start = PoisonCloud.Colour.WithAlpha(0.4f), End = PoisonCloud.Colour.WithAlpha(0) };

    public static void Register(AssetStore assets)
    {
        assets.Register(Rocket, () => Build<rocket>(assets, "rocket", Explosives.Barrel, trail));
        assets.Register(Thrown + Gasbomb, () =>
        {
            var bomb = Build<GasBomb>(assets, Gasbomb, PoisonCloud.Blast, green);
            bomb.Get<GasBomb>()!.gasParticles = assets.Load<SceneObject>(PoisonCloud.Cloud)!;
            return bomb;
        });
        PoisonCloud.Register(assets);
    }

    public static void Launch(string projectile, PlayerManager owner, int weaponId, float damage, Vector3 from, Quaternion rotation)
    {
        var template = World.Current.Assets.Load<SceneObject>(projectile)!;
        var flying = World.Current.Pools[Constants.BulletPoolName].Spawn(template, from, rotation).Get<rocket>()!;
        flying.BelongTo(owner, weaponId, damage);
        flying.Launch();
    }

    static SceneObject Build<T>(AssetStore assets, string model, string blast, ParticleLook trail) where T : rocket
    {
        var flying = new SceneObject("Rocket") { Layer = World.Current.Layers.Number("Projectiles") };
        assets.Model(GunPrefabManager.Models + model)?.Copy(parent: flying.Transform);
        flying.Add<SphereCollider>(ball => ball.Radius = 0.1f);
        flying.Add<TimedDespawn>(despawn => despawn.delayTime = SecondsOfFlight);
        var body = flying.Add<RigidBody>(b => (b.Mass, b.Gravity, b.Swept) = (Mass, false, true));
        flying.Add<ParticleSystem>(p => p.Look = trail);
        flying.Add<T>(r => (r.explosion, r.myRigidbody) = (assets.Load<SceneObject>(blast)!, body));
        return flying;
    }
}
