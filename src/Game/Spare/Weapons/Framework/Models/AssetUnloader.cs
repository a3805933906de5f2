/*
 * Lists the materials, textures and meshes of a gun on start, and frees them on
 * UnloadAllRelatedAssets. GunPrefabManager calls that just before it destroys the gun.
 */
namespace Ferrowind;

/// Frees what a gun is made of. No other gun may show the same.
public sealed class AssetUnloader : Component
{
    static readonly string[] pictures = ["_MainTex", "_BumpMap", "_SpecGlossMap"];

    [NotCopied] public List<Material?> materials = [];
    [NotCopied] public List<Texture?> textures = [];
    [NotCopied] public List<Mesh?> meshes = [];

    protected override void OnStart()
    {
        // Renderers can share a material, and Distinct lists it once, so its textures are gathered
        // only once too.
        materials.AddRange(Object.GetAllBelow<Renderer>(hidden: true).SelectMany(renderer => renderer.SharedMaterials).Distinct());
        foreach (var material in materials.OfType<Material>())
            textures.AddRange(pictures.Select(material.GetTexture).OfType<Texture>());
        meshes.AddRange(Object.GetAllBelow<MeshRenderer>(hidden: true).Select(renderer => renderer.Mesh).OfType<Mesh>());
        meshes.AddRange(Object.GetAllBelow<SkinnedMeshRenderer>(hidden: true).Select(renderer => renderer.Mesh).OfType<Mesh>());
    }

    /// The lists keep their length.
    public void UnloadAllRelatedAssets()
    {
        Free(materials);
        Free(textures);
        Free(meshes);
    }

    void Free<T>(List<T?> assets) where T : class
    {
        // Goes by index because it replaces entries, which a foreach over the list would not
        // survive.
        for (int i = 0; i < assets.Count; i++)
        {
            Assets.Unload(assets[i]);
            // The list must not hold on to an asset that has been freed.
            assets[i] = null;
        }
    }
}
