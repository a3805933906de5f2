namespace Ferrowind;

/// What shots leave behind: a glow on their way, dust and holes, blood, cartridge cases.
public static class ShotEffects
{
    /// What guns throw out, and what shotguns do.
    public const string Cartridge = Folder + "case", Shell = Folder + "spent";

    const string Folder = "shots/", Tracer = Folder + "tracer", Wall = Folder + Constants.BholeImpact, Flesh = Folder + Constants.BloodImpact;
    const float NearSound = 0.7f, LeastWayOfTracer = 4, AboveWall = 0.03f, HoleSize = 0.2f, SizeOfCase = 0.6f;

    static readonly Colour glow = new(1, 0.86f, 0.55f, 0.8f);

    public static void Register(AssetStore assets)
    {
        assets.Register(Tracer, () => Build(0.5f, o => o.Add<BulletTracer>(tracer => tracer.line = o.Add<LineRenderer>(line =>
        {
            (line.StartWidth, line.EndWidth) = (0.01f, 0.07f);
            line.SharedMaterials = [Glowing(glow)];
        }))));
        assets.Register(Flesh, () => Build(0.8f, o => o.Add<ParticleSystem>(p => p.Look = ParticleLook.Blood)));
        assets.Register(Wall, () => Build(5, o =>
        {
            o.Add<ParticleSystem>(p => p.Look = ParticleLook.Dust);
            var hole = new SceneObject("Hole", o.Transform);
            (hole.Transform.LocalPosition, hole.Transform.LocalScale) = (new(0, 0, AboveWall), new(HoleSize));
            hole.Add<MeshRenderer>(r => (r.Mesh, r.SharedMaterials) = (assets.Load<Mesh>("shapes/plane"), [new() { Texture = assets.Load<Texture>("effects/hole"), Transparent = true }]));
        }));
        foreach (string projectile in new[] { "arrow", "quarrel" })
            assets.Register(Folder + projectile, () => Build(6, o =>
            {
                assets.Model(GunPrefabManager.Models + projectile)?.Copy(parent: o.Transform);
                o.Add<arrow>();
            }));
        foreach (string shape in new[] { Cartridge, Shell })
            assets.Register(shape, () => Build(3, o =>
            {
                if (assets.Model(GunPrefabManager.Models + shape[Folder.Length..])?.Copy(parent: o.Transform) is { } look) look.Transform.LocalScale = new(SizeOfCase);
                o.Add<shell>(s => s.mask = o.World.Layers.Mask(Constants.DefaultLayer));
            }));
    }

    /// What a minute of fighting needs at once.
    public static IEnumerable<PoolSizeController.PoolItem> Stock => [new(Template(Tracer), 12), new(Template(Cartridge), 40), new(Template(Wall), 50), new(Template(Flesh), 8)];

    /// Something that flies visibly to what the shot has met, and sticks in it.
    public static void Shoot(string projectile, Vector3 from, Vector3 to, in Hit hit) => Spawn(Folder + projectile, from, to - from).Get<arrow>()!.Fly(to, hit.Object);

    public static void Trace(Vector3 from, Vector3 to)
    {
        float way = Vector3.Distance(from, to);
        if (way < LeastWayOfTracer) return;
        Spawn(Tracer, from, to - from).Get<BulletTracer>()!.Fly(way);
    }

    /// A body bleeds, all else gives off dust and keeps a hole.
    public static void Strike(in Hit hit)
    {
        if (hit.Object is not { } thing) return;
        bool isBody = thing.Root.Tag is Constants.PlayerTag or Constants.EnemyTag;
        var mark = Spawn(isBody ? Flesh : Wall, hit.Point, hit.Normal);
        AudioManager.Instance.Live()?.PlaySFX(isBody ? Constants.BloodImpact : Constants.BholeImpact, mark.Transform, NearSound);
    }

    public static void ThrowCase(string shape, Vector3 place, Quaternion rotation) => Pool.Spawn(Template(shape), place, rotation);

    static Pool Pool => World.Current.Pools[Constants.BulletPoolName];

    static SceneObject Template(string path) => World.Current.Assets.Load<SceneObject>(path)!;

    static SceneObject Spawn(string path, Vector3 place, Vector3 towards) => Pool.Spawn(Template(path), place, Orientation.Towards(towards, Vector3.UnitY));

    static SceneObject Build(float seconds, Action<SceneObject> fill)
    {
        var effect = new SceneObject("Effect");
        effect.Add<TimedDespawn>(despawn => despawn.delayTime = seconds);
        fill(effect);
        return effect;
    }

    public static Material Glowing(Colour colour)
    {
        var material = new Material { Colour = colour, Transparent = true };
        material.Set("_Additive", 1f);
        return material;
    }
}
