using System.Collections.Concurrent;
using Ferrowind.Engine.Assets.Files;
using Ferrowind.Engine.Assets.Models;

namespace Ferrowind.Engine.Assets.Readers;

/// The model files that a world uses.
internal sealed class ModelFiles(ContentFolders content)
{
    const string Ending = ".glb";

    readonly ConcurrentDictionary<string, float> units = new();

    /// Meshes and clips of a model come in the units in which a template was first made from it.
    public void KeepUnits(string path, float metre) => units.TryAdd(path, metre);

    public ModelFile? Find(string path) => Find(path, units.GetValueOrDefault(path, AssetStore.Metre));

    /// From any thread.
    public ModelFile? Find(string path, float metre) =>
        content.Find(path, Ending) is { } file ? FileCache.Get(file, name => GltfReader.Read(name, metre), metre) : null;

    public IEnumerable<string> In(string folder) => content.In(folder, Ending);
}
