using System.Globalization;

namespace Ferrowind;

/// Builds what flies and what it leaves behind: grenades and their blasts.
public static class Explosives
{
    /// What is thrown, by its number in the table of weapons.
    public const int Frag = 29, Smoke = 34, Flash = 35, Soundwave = 36;

    public const string Barrel = Blasts + "barrel", Bomb = Thrown + "bomb";

    const string Thrown = "thrown/", Blasts = "blasts/", AirRaid = Blasts + "airraid";
    const float Mass = 0.13f, Radius = 0.12f, Size = 1.4f, BombSize = 3, CloudRadius = 6, CloudSeconds = 12, FlashRange = 26, BombDamage = 2500;

    static readonly Colour fireLight = new(1, 0.7f, 0.35f), whiteLight = new(1, 1, 1);

    static readonly ParticleLook fire = ParticleLook.Blast with { Burst = 22, Speed = new(6, 30), Size = new(2.4f, 4.4f), Life = new(0.3f, 0.8f) };
    // Rises when the fire is already going out.
    static readonly ParticleLook smoke = ParticleLook.Smoke with
    {
        Burst = 0, Seconds = 0.6f, Rate = 20, Speed = new(1, 7), Spread = 120, Size = new(1.6f, 3), FadeIn = 0.45f,
    };
    static readonly ParticleLook shards = ParticleLook.Sparks with { Burst = 30, Speed = new(10, 30), Spread = 90 };

    static readonly ParticleLook flare = ParticleLook.Blast with
    {
        Burst = 5, Life = new(0.1f, 0.25f), Speed = new(0, 3), Start = new(1, 0.97f, 0.9f), End = new(0.8f, 0.85f, 1, 0),
    };
    static readonly ParticleLook wave = ParticleLook.Dust with
    {
        Burst = 26, Speed = new(12, 24), Spread = 180, Size = new(1, 1.6f), Drag = 5, Start = new(0.9f, 0.93f, 1, 0.7f), End = new(1, 1, 1, 0), Glow = 0.3f,
    };

    static readonly ParticleLook cloud = ParticleLook.Smoke with
    {
        Burst = 24, Seconds = CloudSeconds - 4, Rate = 16, Life = new(3, 4.5f), Area = new(3, 0.6f, 3), Size = new(3, 4.5f), Growth = 1.6f,
        Start = new(0.8f, 0.8f, 0.8f, 0.9f), Spread = 180, Lift = 0.3f,
    };

    public static void Register(AssetStore assets)
    {
        assets.Register(Barrel, () => Blast<explosionForce>(fireLight, fire, smoke, shards));
        Define(Frag, () => Blast<explosionForce>(fireLight, fire, smoke, shards));
        Define(Soundwave, () => Blast<SoundwaveExplosionEffect>(whiteLight, wave, ParticleLook.Sparks));
        Define(Flash, () => Blast<FlashExplosionEffect>(whiteLight, flare, shards), thrown => thrown.radiusOfEffect = FlashExplosionEffect.Reach);
        Define(Smoke, () =>
        {
            var blast = Blast<SmokeExplosionEffect>(null, cloud);
            blast.Add<SphereCollider>(ball => (ball.Radius, ball.IsTrigger) = (CloudRadius, true));
            blast.Get<SmokeExplosionEffect>()!.waitTime = CloudSeconds;
            return blast;
        }, thrown => thrown.isHarmless = true);
        assets.Register(AirRaid, () => Blast<AirRaidExplosionEffect>(fireLight, fire, smoke, shards));
        assets.Register(Bomb, () =>
        {
            var bomb = Charge(assets, AirRaid);
            bomb.Get<grenade>()!.damage = BombDamage;
            if (assets.Model(GunPrefabManager.Models + "rocket")?.Copy(parent: bomb.Transform).Transform is { } shape)
                (shape.LocalRotation, shape.LocalScale) = (Orientation.Towards(-Vector3.UnitY, Vector3.UnitZ), new(BombSize));
            return bomb;
        });

        // By the number of its weapon: what it leaves behind, and what flies.
        void Define(int id, Func<SceneObject> blast, Action<grenade>? thrown = null)
        {
            assets.Register(Path(Blasts, id), blast);
            assets.Register(Path(Thrown, id), () =>
            {
                var projectile = Projectile(assets, id);
                thrown?.Invoke(projectile.Get<grenade>()!);
                return projectile;
            });
        }
    }

    /// What the first throws of a fight need.
    public static IEnumerable<PoolSizeController.PoolItem> Stock => [new(Template(Frag), 3), new(Template(Frag).Get<grenade>()!.explosion, 3)];

    public static SceneObject Template(int weaponId) => World.Current.Assets.Load<SceneObject>(Path(Thrown, weaponId))!;

    static string Path(string folder, int weaponId) => folder + weaponId.ToString(CultureInfo.InvariantCulture);

    static SceneObject Projectile(AssetStore assets, int weaponId)
    {
        var thrown = Charge(assets, Path(Blasts, weaponId));
        if (assets.Model(GunPrefabManager.Models + weaponId) is { } model && Utility.GetChildOfName(model.Transform, "weapon") is { } look)
        {
            var shape = look.Copy(parent: thrown.Transform).Transform;
            (shape.LocalPosition, shape.LocalScale) = (Vector3.Zero, new(Size));
        }
        return thrown;
    }

    /// What bursts, without a shape yet.
    static SceneObject Charge(AssetStore assets, string blast)
    {
        var charge = new SceneObject("Grenade") { Layer = World.Current.Layers.Number("Projectiles") };
        charge.Add<SphereCollider>(ball => ball.Radius = Radius);
        charge.Add<RigidBody>(body => (body.Mass, body.Swept) = (Mass, true));
        charge.Add<grenade>(g => g.explosion = assets.Load<SceneObject>(blast)!);
        return charge;
    }

    public static SceneObject Blast<T>(Colour? light, params ParticleLook[] looks) where T : explosionForce
    {
        var blast = new SceneObject("Blast");
        blast.Add<TimedDespawn>();
        var flash = light is { } colour ? blast.Add<Light>(l => (l.Colour, l.Intensity, l.Range, l.Enabled) = (colour, 4, FlashRange, false)) : null;
        var particles =
            looks.Select(look => new SceneObject("Particles", blast.Transform).Add<ParticleSystem>(p => (p.Look, p.PlaysWhenEnabled) = (look, false)));
        blast.Add<T>(b => (b.particles, b.flash) = ([.. particles], flash));
        return blast;
    }
}
