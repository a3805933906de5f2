namespace Ferrowind.Engine.Assets;

/// Makers of assets that have no files. The longest fitting prefix is asked first.
internal sealed class Providers
{
    readonly List<(string Prefix, Func<string, object?> Make)> makers = [];

    public void Add(string prefix, Func<string, object?> make)
    {
        int place = makers.FindIndex(known => known.Prefix.Length <= prefix.Length);
        makers.Insert(place < 0 ? makers.Count : place, (prefix, make));
    }

    public object? Make(string path)
    {
        foreach (var (prefix, make) in makers)
        {
            if (path.StartsWith(prefix, StringComparison.Ordinal) && make(path) is { } made) return made;
        }
        return null;
    }
}
