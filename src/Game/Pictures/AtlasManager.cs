namespace Ferrowind;

/// Shares atlases among the panels that show them.
public sealed partial class AtlasManager
{
    static readonly WorldValue<AtlasManager> instance = new(() => new());

    readonly UseCounts<Atlas> atlases = new(path => new(path), atlas => atlas.DestroyAtlas(), atlas => atlas.IsDestroyed);

    public static AtlasManager Instance => instance.Value;

    /// Takes one use of it, which RemoveAtlas gives back.
    public Atlas? LoadAtlasAtPath(string atlasPath) => atlases.Take(atlasPath);

    public void RemoveAtlas(string atlasPath) => atlases.Release(atlasPath);
}
