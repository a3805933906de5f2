namespace Ferrowind;

public sealed partial class AtlasManager
{
    /// The same without holding up the frame.
    public void LoadAtlasAtPathAsync(string atlasPath, Action<Atlas?>? actionOnAtlasLoad) =>
        World.Current.Routines.Run(LoadAhead(atlasPath, actionOnAtlasLoad));

    /// Only when somebody uses it, and nobody else has destroyed it.
    public Atlas? GetAtlasRefernce(string atlasPath) => atlases.Find(atlasPath) is { IsDestroyed: false } atlas ? atlas : null;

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
