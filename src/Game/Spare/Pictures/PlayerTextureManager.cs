namespace Ferrowind;

/// Lends surfaces and their pictures by path, and unloads each when its last user has given it back.
public sealed class PlayerTextureManager : Component
{
    static readonly WorldValue<PlayerTextureManager?> instance = new();

    [NotCopied] readonly UseCounts<Material> materials = new(path => World.Current.Assets.Load<Material>(path),
        material => World.Current.Assets.Unload(material), material => !World.Current.Assets.Holds(material));
    [NotCopied] readonly UseCounts<Texture> textures = new(path => World.Current.Assets.Load<Texture>(path),
        texture => World.Current.Assets.Unload(texture), texture => texture.IsUnloaded);

    public static PlayerTextureManager? Instance => instance.Value;

    protected override void OnCreate() => instance.Value ??= this;
    protected override void OnDestroy() => textures.Clear();

    public Material? LoadMaterialAtPath(string path) => materials.Take(path);
    public void RemoveMaterial(string path) => materials.Release(path);
    public Texture? LoadTextureAtPath(string path) => textures.Take(path);
    public void RemoveTexture(string path) => textures.Release(path);
}
