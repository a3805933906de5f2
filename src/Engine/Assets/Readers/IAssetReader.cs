namespace Ferrowind.Engine.Assets.Readers;

/// Finds and makes the assets of one kind. A damaged file throws.
internal interface IAssetReader
{
    /// Reads the files behind a path ahead of Make, from any thread.
    void Prepare(string path);

    /// Null when there is no such file.
    object? Make(string path);

    /// The paths of all that lies directly in a folder.
    IEnumerable<string> In(string folder);
}
