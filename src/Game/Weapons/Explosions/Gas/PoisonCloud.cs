namespace Ferrowind;

/// What a gas bomb leaves: a splash of green, and a cloud that seethes on the ground for some seconds.
static class PoisonCloud
{
    public const string Cloud = "blasts/gas", Blast = "blasts/gasbomb";
    const string Hiss = "sounds/gas_cloud";

    const float Seconds = 7, SecondsOfNewGas = 5, Radius = 5;

    public static readonly Colour Colour = new(0.42f, 0.78f, 0.16f, 0.7f);

    static readonly ParticleLook gas = ParticleLook.Smoke with
    {
        Burst = 16, Seconds = SecondsOfNewGas, Rate = 14, Life = new(1.4f, 2), Area = new(2.6f, 0.5f, 2.6f), Size = new(2.2f, 3.4f), Growth = 1.7f,
        Start = Colour, End = Colour.WithAlpha(0), Spread = 180, Lift = 0.2f,
    };

    static readonly ParticleLook splash =
        ParticleLook.Dust with { Burst = 16, Speed = new(4, 10), Spread = 180, Size = new(0.6f, 1.2f), Start = Colour, End = Colour.WithAlpha(0) };
    static readonly ParticleLook drops = ParticleLook.Blood with
    {
        Burst = 24, Life = new(0.25f, 0.55f), Speed = new(4, 12), Spread = 180, Size = new(0.06f, 0.16f),
        Start = new(0.5f, 1, 0.2f), End = Colour.WithAlpha(0),
    };

    public static void Register(AssetStore assets)
    {
        assets.Register(Blast, () => Explosives.Blast<explosionForce>(Colour.WithAlpha(1), splash, drops));
        assets.Register(Cloud, () =>
        {
            var cloud = new SceneObject("Gas") { Layer = World.Current.Layers.Number(Constants.GateTriggerLayer) };
            cloud.Add<TimedDespawn>(despawn => despawn.delayTime = Seconds);
            cloud.Add<SphereCollider>(ball => (ball.Radius, ball.IsTrigger) = (Radius, true));
            cloud.Add<ParticleSystem>(p => p.Look = gas);
            cloud.Add<AudioSource>(hiss => (hiss.Clip, hiss.Loop, hiss.Blend, hiss.Volume) = (assets.Load<AudioClip>(Hiss), true, 1, 0.5f));
            cloud.Add<GasDamage>();
            return cloud;
        });
    }
}
