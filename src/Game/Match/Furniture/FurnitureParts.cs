namespace Ferrowind;

/// What templates of furniture are put together from: a model, and the sounds that it makes.
static class FurnitureParts
{
    const string Models = "models/furniture/";
    const float NearSound = 0.8f;

    static AssetStore Assets => World.Current.Assets;

    public static SceneObject Thing(string model, Action<SceneObject> fill)
    {
        var thing = new SceneObject(model);
        Look(model, thing);
        fill(thing);
        return thing;
    }

    public static void Look(string model, SceneObject thing) => Assets.Model(Models + model)?.Copy(parent: thing.Transform);

    public static IReadOnlyList<Material> MaterialsOf(string model) =>
        Assets.Model(Models + model)?.GetBelow<MeshRenderer>(hidden: true)?.SharedMaterials ?? [];

    /// It is heard and seen breaking as soon as it appears.
    public static SceneObject Remains(string sound, int takes, ParticleLook dust, Action<SceneObject> fill)
    {
        var remains = new SceneObject(sound);
        remains.Add<AudioSource>(source => source.Blend = NearSound);
        remains.Add<playrandomsound>(once => once.Sounds = Sounds(sound, takes));
        remains.Add<ParticleSystem>(p => p.Look = dust);
        fill(remains);
        return remains;
    }

    /// It clicks when it lands.
    public static void Clicks(SceneObject piece, string sound)
    {
        piece.Add<AudioSource>(source => source.Blend = 1);
        piece.Add<ImpactAudio>(landing => landing.impactSounds = Sounds(sound, takes: 2));
    }

    public static AudioClip? Sound(string id) => Assets.Load<AudioClip>("sounds/" + id);

    public static AudioClip[] Sounds(string id, int takes) =>
        [.. Enumerable.Range(1, takes).Select(take => Sound(take == 1 ? id : $"{id} {take}")).OfType<AudioClip>()];
}
