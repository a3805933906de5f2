using System.Collections.Concurrent;
using System.Runtime.CompilerServices;
using Ferrowind.Engine.Assets.Files;
using Ferrowind.Engine.Assets.Models;
using Ferrowind.Engine.Assets.Readers;
using Ferrowind.Engine.Rendering;

namespace Ferrowind.Engine.Assets;

/// Everything that is loaded by a path: names joined by slashes, without an ending, below the content folder or its folder "built".
/// Kinds are SceneObject (templates), Sprite, Texture, Material, Clip, AudioClip, Mesh; any other class is a plain record read from JSON.
public sealed class AssetStore
{
    internal const float Metre = 2;
    internal const string MaterialFolder = "textures/";

    readonly World world;
    readonly ModelFiles models;
    readonly TemplateReader templates;
    readonly ConcurrentDictionary<Type, IAssetReader> readers = new();
    readonly Dictionary<Type, Providers> providers = [];

    readonly Dictionary<AssetKey, Hold> loaded = [];
    readonly ConditionalWeakTable<object, object> keys = [];
    readonly RecordParts records = new();
    readonly PictureUse pictures = new();
    readonly List<IAssetLoad> running = [];

    internal AssetStore(World world)
    {
        this.world = world;
        string folder = world.Options.ContentFolder;
        Content = new(folder.Length > 0 ? folder : ContentFolders.NextTo(AppContext.BaseDirectory));
        models = new(Content);
        templates = new(this, models);
        readers[typeof(SceneObject)] = templates;
        readers[typeof(Texture)] = new TextureReader(world, Content);
        readers[typeof(Sprite)] = new SpriteReader(this);
        readers[typeof(Material)] = new MaterialReader(this);
        readers[typeof(AudioClip)] = new AudioClipReader(Content);
        readers[typeof(Clip)] = new ModelPartReader<Clip>(models, model => model.Clips, clip => clip.Name, clip => clip.Share());
        readers[typeof(Mesh)] = new ModelPartReader<Mesh>(models, model => model.Meshes, mesh => mesh.Name, mesh => mesh.Share());
    }

    internal ContentFolders Content { get; }

    /// A template that is built in code when it is first loaded. Nothing in it ever runs; its copies do.
    public void Register(string path, Func<SceneObject> template) => templates.Register(path, template);

    /// Makes assets on demand: asked with the whole path for everything under the prefix that has no file.
    public void Provide<T>(string prefix, Func<string, T?> make) where T : class
    {
        if (!providers.TryGetValue(typeof(T), out var makers)) providers[typeof(T)] = makers = new();
        makers.Add(prefix, make);
    }

    /// The template of a model file, in units a metre: 2, or 2 / scale below a scaled root.
    public SceneObject? Model(string path, float metre = Metre) =>
        Known<SceneObject>(new(typeof(SceneObject), path, metre)) ?? LoadModel(path, metre);

    /// Ready when it returns, and the same object until it is unloaded. What is missing or damaged gives one warning and null.
    public T? Load<T>(string path) where T : class => Known<T>(new(typeof(T), path)) ?? Guard(path, Get<T>);

    /// All that lies directly in a folder, an atlas or a model, by name.
    public T[] LoadAll<T>(string folder) where T : class =>
        [.. (Guard(folder, each => ReaderOf<T>().In(each).ToArray()) ?? []).Select(Load<T>).OfType<T>()];

    public AssetLoad<T> LoadInBackground<T>(string path) where T : class
    {
        var load = new AssetLoad<T>(this, path);
        running.Add(load);
        return load;
    }

    /// Frees an asset whoever still uses it; they show nothing until it is loaded again.
    public void Unload(object? asset)
    {
        if (asset is Texture picture) picture.Unload();
        else if (asset != null && keys.TryGetValue(asset, out object? key)) Forget(asset, (AssetKey)key);
    }

    /// Whether it was loaded here, and not unloaded since. Pictures know that themselves.
    public bool Holds(object asset) => keys.TryGetValue(asset, out _);

    /// From now on keeps an asset, and the pictures it was made with, only as long as somebody uses them.
    public void Loosen(object? asset)
    {
        if (asset == null || !keys.TryGetValue(asset, out object? key)) return;
        if (loaded.TryGetValue((AssetKey)key, out var hold)) hold.Loosen();
        foreach (var picture in pictures.Of(asset)) Loosen(picture);
    }

    /// Frees everything that nobody uses any more, templates and records excepted: the game may have changed those.
    public void UnloadUnused()
    {
        foreach (var (key, hold) in loaded)
        {
            if (hold.IsGone) loaded.Remove(key);
            else if (key.Kind != typeof(SceneObject) && readers[key.Kind] is not RecordReader) hold.Loosen();
        }
        FileCache.Loosen();
    }

    /// Whether this was loaded here, or is a part of something that was.
    internal bool Owns(object asset) => records.Contains(asset);

    /// Without a window every load is done by the next frame, so that equal runs stay equal.
    internal void FinishLoads()
    {
        bool wait = world.Stage.Display == null;
        for (int i = 0; i < running.Count;)
        {
            if (running[i].TryFinish(wait)) running.RemoveAt(i);
            else i++;
        }
    }

    /// From any thread.
    internal IAssetReader ReaderOf<T>() => readers.GetOrAdd(typeof(T), type => new RecordReader(type, Content, models));

    /// Like Load, but silent about missing assets and throwing for damaged ones: for assets that need others.
    internal T? Get<T>(string path) where T : class
    {
        var key = new AssetKey(typeof(T), path);
        return Known<T>(key) ?? Make<T>(key, each => ReaderOf<T>().Make(each) ?? Provided<T>(each));
    }

    /// Like Load, but silent about missing assets: for files that may be there.
    internal T? Find<T>(string path) where T : class => Known<T>(new(typeof(T), path)) ?? Guard(path, Get<T>, mayMiss: true);

    internal SceneObject? GetModel(string path, float metre)
    {
        var key = new AssetKey(typeof(SceneObject), path, metre);
        return Known<SceneObject>(key) ?? Make<SceneObject>(key, _ =>
        {
            if (models.Find(path, metre) is not { } model) return null;
            models.Keep(path, model);
            return SceneObject.BuildTemplate(new ModelTemplate(model, MaterialNamed).Build);
        });
    }

    internal T? Provided<T>(string path) where T : class => providers.TryGetValue(typeof(T), out var makers) ? (T?)makers.Make(path) : null;

    SceneObject? LoadModel(string path, float metre) => Guard(path, each => GetModel(each, metre));

    Material MaterialNamed(string name) => (name.Length > 0 ? Load<Material>(MaterialFolder + name) : null) ?? new Material { Name = name };

    T? Known<T>(AssetKey key) where T : class
    {
        if (!loaded.TryGetValue(key, out var hold) || (hold.Thing as T).Live() is not { } known) return null;
        pictures.Loaded(known);
        return known;
    }

    T? Make<T>(AssetKey key, Func<string, object?> make) where T : class
    {
        using var _ = world.Enter();
        if (pictures.Watch(() => make(key.Path)) is not T made) return null;
        loaded[key] = new(made);
        keys.AddOrUpdate(made, key);
        records.Add(made);
        pictures.Loaded(made);
        return made;
    }

    T? Guard<T>(string path, Func<string, T?> get, bool mayMiss = false) where T : class
    {
        try
        {
            if (get(path) is { } asset) return asset;
            if (!mayMiss) world.Log.WarningOnce($"There is no {typeof(T).Name} \"{path}\"");
        }
        catch (Exception e) when (Damaged.IsExpected(e))
        {
            world.Log.WarningOnce($"\"{path}\" is damaged: {e.Message}");
        }
        return null;
    }

    void Forget(object asset, AssetKey key)
    {
        keys.Remove(asset);
        loaded.Remove(key);
        if (asset is Mesh mesh) mesh.Unload();
        if (asset is not SceneObject template) return;
        models.Forget(key.Path);
        template.DestroyNow();
    }
}
