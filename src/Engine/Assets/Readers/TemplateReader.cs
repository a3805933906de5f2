/*
 * Finds templates in two places: builders registered by path, and model files. A builder goes
 * before a model file of the same path, in Prepare as in Make.
 */
using System.Collections.Concurrent;
using Ferrowind.Engine.Assets.Files;
using Ferrowind.Engine.Rendering;

namespace Ferrowind.Engine.Assets.Readers;

/// Templates that the game builds in code, and those made from model files.
internal sealed class TemplateReader(AssetStore store, ModelFiles models) : IAssetReader
{
    /// <summary>
    /// Concurrent, because Prepare may look into it from any thread while the game registers more.
    /// </summary>
    readonly ConcurrentDictionary<string, Func<SceneObject>> builders = new();

    /// <summary>
    /// A later builder for the same path replaces the earlier one.
    /// </summary>
    public void Register(string path, Func<SceneObject> build) => builders[path] = build;

    public void Prepare(string path)
    {
        // What is built in code has no file to read ahead.
        if (builders.ContainsKey(path) || models.Find(path, AssetStore.Metre) is not { } model) return;
        // Many nodes may share a material, which needs preparing only once.
        foreach (string material in model.Nodes.SelectMany(node => node.Shape?.Materials ?? []).Distinct())
        {
            store.ReaderOf<Material>().Prepare(AssetStore.MaterialFolder + material);
        }
    }

    public object? Make(string path) =>
        builders.TryGetValue(path, out var build) ? SceneObject.BuildTemplate(build) : store.GetModel(path, AssetStore.Metre);

    /// <summary>
    /// A path with both a builder and a model file is listed once.
    /// </summary>
    public IEnumerable<string> In(string folder) =>
        builders.Keys.Where(path => AssetPath.Folder(path) == folder).Concat(models.In(folder)).Distinct().Order(StringComparer.Ordinal);
}
