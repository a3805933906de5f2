namespace Ferrowind;

/// Dresses groups of renderers with a material of their own each time it is shown.
public sealed class RuntimeTextureManager : Component
{
    public List<RendererMaterialPair> rendererMaterialPairs = [];

    public readonly record struct RendererMaterialPair(string materialName, List<Renderer>? renderers);

    public void LoadMaterials()
    {
        foreach (var (name, renderers) in rendererMaterialPairs)
        {
            if (renderers == null || Assets.Load<Material>(name)?.Copy() is not { } material) continue;
            foreach (var renderer in renderers) renderer.Material = material;
        }
    }

    /// Frees the pictures. The first renderer of each group loses its material as well, the others keep it.
    public void UnloadMaterials()
    {
        foreach (var (_, renderers) in rendererMaterialPairs)
        {
            if (renderers is not [{ SharedMaterials: [var material, ..] } first, ..]) continue;
            first.SharedMaterials = [];
            Assets.Unload(material.Texture);
            material.Texture = null;
        }
    }

    protected override void OnEnable() => LoadMaterials();
}
