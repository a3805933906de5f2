using System.Collections.Concurrent;
using Ferrowind.Engine.Assets.Files;
using Ferrowind.Engine.Assets.Models;

namespace Ferrowind.Engine.Assets.Readers;

/// The model files that a world uses.
internal sealed class ModelFiles(ContentFolders content)
{
    const string Ending = ".glb";

    readonly ConcurrentDictionary<string, ModelFile> kept = new();

    /// Meshes and clips of a model come from the file, and in the units, of its first template.
    public void Keep(string path, ModelFile model) => kept.TryAdd(path, model);

    public void Forget(string path) => kept.TryRemove(path, out _);

    public ModelFile? Find(string path) => kept.TryGetValue(path, out var model) ? model : Find(path, AssetStore.Metre);

    /// From any thread.
    public ModelFile? Find(string path, float metre) =>
        content.Find(path, Ending) is { } file ? FileCache.Get(file, name => GltfReader.Read(name, metre), metre) : null;

    public IEnumerable<string> In(string folder) => content.In(folder, Ending);
}
