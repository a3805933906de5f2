namespace Ferrowind;

/// Shares atlases among the panels that show them.
public sealed class AtlasManager
{
    static readonly WorldValue<AtlasManager> instance = new(() => new());

    readonly UseCounts<Atlas> atlases = new(path => new(path), atlas => atlas.DestroyAtlas(), atlas => atlas.IsDestroyed);

    public static AtlasManager Instance => instance.Value;

    /// Takes one use of it, which RemoveAtlas gives back.
    public Atlas? LoadAtlasAtPath(string atlasPath) => atlases.Take(atlasPath);

    /// The same without holding up the frame.
    public void LoadAtlasAtPathAsync(string atlasPath, Action<Atlas?>? actionOnAtlasLoad) =>
        World.Current.Routines.Run(LoadAhead(atlasPath, actionOnAtlasLoad));

    /// Only when somebody uses it.
    public Atlas? GetAtlasRefernce(string atlasPath) => atlases.Find(atlasPath);

    public void RemoveAtlas(string atlasPath) => atlases.Release(atlasPath);

    IEnumerator<Wait> LoadAhead(string path, Action<Atlas?>? whenLoaded)
    {
        if (atlases.Find(path) == null)
        {
            var load = World.Current.Assets.LoadInBackground<Texture>(path);
            while (!load.Done) yield return Wait.NextFrame;
            if (load.Result == null) yield break;
        }
        whenLoaded?.Invoke(LoadAtlasAtPath(path));
    }
}
