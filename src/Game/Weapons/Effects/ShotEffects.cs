/*
 * Registers templates for the effects of shots and blows under paths below "shots/", and spawns
 * copies of them from the bullet pool of the current world. Register has to come first, because
 * Template loads by path and counts on finding something. After that Strike, Trace, Shoot and
 * ThrowCase can be called in any order. Build gives each template a TimedDespawn with its
 * lifetime, then lets the caller fill in the rest.
 */
namespace Ferrowind;

/// What shots and blows leave behind: a glow on their way, dust and holes, blood and its stains, cartridge cases.
public static class ShotEffects
{
    /// What guns throw out, and what shotguns do.
    public const string Cartridge = Folder + "case", Shell = Folder + "spent";

    const string Folder = "shots/", Tracer = Folder + "tracer", Wall = Folder + Constants.BholeImpact, Flesh = Folder + Constants.BloodImpact,
        Blow = Folder + "blow", Stain = Folder + "stain", Snow = "snow";
    const float NearSound = 0.7f, LeastWayOfTracer = 4, AboveWall = 0.03f, HoleSize = 0.2f, StainSize = 0.9f, SecondsOfCase = 6;

    static readonly Colour glow = new(1, 0.86f, 0.55f, 0.8f);

    static readonly ParticleLook snowDust = ParticleLook.Dust with { Start = new(0.95f, 0.97f, 1, 0.7f), End = new(1, 1, 1, 0) };

    public static void Register(AssetStore assets)
    {
        assets.Register(Tracer, () => Build(0.5f, o => o.Add<BulletTracer>(tracer => tracer.line = o.Add<LineRenderer>(line =>
        {
            (line.StartWidth, line.EndWidth) = (0.01f, 0.07f);
            line.SharedMaterials = [Glowing(glow)];
        }))));
        assets.Register(Flesh, () => Build(0.8f, o =>
        {
            Bleed(o, ParticleLook.Blood);
            new SceneObject("Mist", o.Transform).Add<ParticleSystem>(mist => mist.Look = ParticleLook.BloodMist);
        }));
        // Faces Y, because BloodParticleEffect spawns it with the surface's normal as its up
        // direction.
        assets.Register(Stain, () => Build(7, o => Paint(o, "blood", StainSize, Vector3.UnitY)));
        // The ground's name is a suffix of the path, giving "shots/blow" and "shots/blowsnow".
        // Cover returns the same two suffixes, so a new kind of ground needs an entry here and a
        // case there.
        foreach (var (ground, dust) in new[] { ("", ParticleLook.Dust), (Snow, snowDust) })
        {
            assets.Register(Blow + ground, () => Build(1, o => o.Add<ParticleSystem>(p => p.Look = dust)));
            assets.Register(Wall + ground, () => Build(5, o =>
            {
                o.Add<ParticleSystem>(p => p.Look = dust);
                // Faces Z, because Spawn turns an effect's forward axis along the normal of the
                // hit.
                Paint(o, "hole", HoleSize, Vector3.UnitZ);
            }));
        }
        foreach (string projectile in new[] { "arrow", "quarrel" })
            assets.Register(Folder + projectile, () => Build(6, o =>
            {
                // Without a model the projectile still flies and sticks, only unseen.
                assets.Model(GunPrefabManager.Models + projectile)?.Copy(parent: o.Transform);
                o.Add<arrow>();
            }));
        // The model has the name of the shape without its folder: "shots/case" loses six letters
        // and becomes "case".
        foreach (string shape in new[] { Cartridge, Shell })
            assets.Register(shape, () => Build(SecondsOfCase, o =>
            {
                // It draws itself, so that it knows when nobody looks.
                if (assets.Model(GunPrefabManager.Models + shape[Folder.Length..])?.GetBelow<MeshRenderer>(hidden: true) is { } look)
                    o.Add<MeshRenderer>(own => (own.Mesh, own.SharedMaterials) = (look.Mesh, look.SharedMaterials));
                // The shell forbids this component to despawn it while it flies and allows it once
                // it lies, so both must sit on the same object.
                var leaving = o.Add<DespawnBackToPool>();
                o.Add<shell>(s => (s.mask, s.leaving) = (o.World.Layers.Mask(Constants.DefaultLayer), leaving));
            }));
    }

    /// What a minute of fighting needs at once.
    public static IEnumerable<PoolSizeController.PoolItem> Stock(string ground) =>
        [new(Template(Tracer), 12), new(Template(Cartridge), 40), new(Template(Wall + Cover(ground)), 50), new(Template(Flesh), 8), new(Template(Stain), 10)];

    /// Something that flies visibly to what the shot has met, and sticks in it.
    public static void Shoot(string projectile, Vector3 from, Vector3 to, in Hit hit) =>
        Spawn(Folder + projectile, from, to - from).Get<arrow>()!.Fly(to, hit.Collider);

    public static void Trace(Vector3 from, Vector3 to)
    {
        float way = Vector3.Distance(from, to);
        // A shot over 3 units shows no tracer. This also stops a way of zero, which would leave
        // Spawn without a direction.
        if (way < LeastWayOfTracer) return;
        Spawn(Tracer, from, to - from).Get<BulletTracer>()!.Fly(way);
    }

    /// Drops fly off, and leave stains where they land.
    public static void Bleed(SceneObject wound, ParticleLook look)
    {
        // Loads the stain while the flesh template is being built, so the stain must be registered
        // before that builder runs.
        wound.Add<BloodParticleEffect>(blood => blood.bloodDecal = Template(Stain));
        wound.Add<ParticleSystem>(drops => (drops.Look, drops.ContactMask) = (look, wound.World.Layers.Mask(Constants.DefaultLayer)));
    }

    /// A body bleeds, unless the hit is harmless. All else gives off dust, and only what is no body keeps the hole of a bullet.
    public static void Strike(in Hit hit, bool isBlow = false, bool isHarmless = false)
    {
        // A hit without an object leaves neither mark nor sound.
        if (hit.Object is not { } thing) return;
        // The tag is read from the root, so a hit on any limb counts as a hit on the body.
        bool isBody = thing.Root.Tag is Constants.PlayerTag or Constants.EnemyTag, bleeds = isBody && !isHarmless;
        // Only the second branch gets the ground's suffix, since blood has no variant for snow. A
        // blow against a wall on snow loads "shots/blowsnow", and a harmless bullet in a body
        // loads the blow as well, so that no hole hangs on it.
        var mark = Spawn(bleeds ? Flesh : (isBlow || isBody ? Blow : Wall) + Ground, hit.Point, hit.Normal);
        AudioManager.Instance.Live()?.PlaySFX(bleeds ? Constants.BloodImpact : Constants.BholeImpact, mark.Transform, NearSound);
    }

    public static void ThrowCase(string shape, Vector3 place, Quaternion rotation) => Pool.Spawn(Template(shape), place, rotation);

    /// Where snow lies, it lies on everything.
    static string Ground => Cover(GameManager.Instance?.maze.Live()?.ground);
    /// <summary>
    /// Null and every ground but snow give the plain dust.
    /// </summary>
    static string Cover(string? ground) => ground == Snow ? Snow : "";

    static Pool Pool => World.Current.Pools[Constants.BulletPoolName];

    /// <summary>
    /// The path must be one that Register has provided; an unknown one isn't caught here.
    /// </summary>
    static SceneObject Template(string path) => World.Current.Assets.Load<SceneObject>(path)!;

    static SceneObject Spawn(string path, Vector3 place, Vector3 towards) => Pool.Spawn(Template(path), place, Orientation.Towards(towards, Vector3.UnitY));

    static SceneObject Build(float seconds, Action<SceneObject> fill)
    {
        var effect = new SceneObject("Effect");
        // The arrow fetches this component when the thing it sticks in is gone, so an effect must
        // not be built without it.
        effect.Add<TimedDespawn>(despawn => despawn.delayTime = seconds);
        fill(effect);
        return effect;
    }

    /// A flat picture just above a surface that faces this way.
    static void Paint(SceneObject on, string picture, float size, Vector3 facing)
    {
        // Lifted 0.03 off the surface, as two faces in one plane would flicker. X serves as the up
        // direction because facing is Y or Z here, and must not be parallel to it.
        var flat = new SceneObject(picture, on.Transform);
        (flat.Transform.LocalPosition, flat.Transform.LocalRotation, flat.Transform.LocalScale) =
            (facing * AboveWall, Orientation.Towards(facing, Vector3.UnitX), new(size));
        flat.Add<MeshRenderer>(r => (r.Mesh, r.SharedMaterials) =
            (on.World.Assets.Load<Mesh>("shapes/plane"), [new() { Texture = on.World.Assets.Load<Texture>("effects/" + picture), Transparent = true }]));
    }

    public static Material Glowing(Colour colour)
    {
        var material = new Material { Colour = colour, Transparent = true };
        material.Set("_Additive", 1f);
        return material;
    }
}
