using Ferrowind.Engine.Assets.Files;

namespace Ferrowind.Engine.Assets.Readers;

/// Plain records: from a JSON file, else from what a model file says about itself.
internal sealed class RecordReader(Type type, ContentFolders content, ModelFiles models) : IAssetReader
{
    const string Ending = ".json";

    public void Prepare(string path) => models.Find(path);

    public object? Make(string path)
    {
        if (content.Find(path, Ending) is { } file) return RecordFile.Read(file, type);
        return models.Find(path)?.RootExtras is { } extras ? RecordFile.Parse(extras, type) : null;
    }

    public IEnumerable<string> In(string folder) => content.In(folder, Ending);
}
