/*
 * Serves any kind of model part, by three functions that pick the parts, name one and share it.
 * The path "ship/sail" means the part "sail" of the model "ship".
 */
using Ferrowind.Engine.Assets.Files;
using Ferrowind.Engine.Assets.Models;

namespace Ferrowind.Engine.Assets.Readers;

/// Clips and meshes are named parts of a model file: "model/part".
internal sealed class ModelPartReader<T>(ModelFiles models, Func<ModelFile, T[]> parts, Func<T, string> name, Func<T, T> share) : IAssetReader
    where T : class
{
    public void Prepare(string path) => models.Find(AssetPath.Folder(path));

    public object? Make(string path)
    {
        string wanted = AssetPath.Name(path);
        // Names must match exactly, and the first of several equal ones is taken.
        var part = models.Find(AssetPath.Folder(path)) is { } model ? Array.Find(parts(model), each => name(each) == wanted) : null;
        return part == null ? null : share(part);
    }

    /// <summary>
    /// Here the folder is the model's own path.
    /// </summary>
    public IEnumerable<string> In(string model) =>
        models.Find(model) is { } file ? parts(file).Select(part => AssetPath.Join(model, name(part))) : [];
}
