namespace Ferrowind;

public sealed partial class SkinnedMeshCombiner : Component
{
    /// What becomes of the parts: gone with their objects, else gone alone, else switched off.
    public bool DestroyOldSkinnedRendererObject = true, DestroyOldSkinnedRenderer = true, DisableOldSkinnedRenderer = true;

    /// In pixels, on each side.
    public int maxAtlasSize = 256;

    /// The whole gets a copy of it.
    public Material? material;

    /// Makes one renderer of all on and below this object, whatever each wears and whichever bones move it, hidden ones included.
    /// It takes a frame for each.
    public void Combine(Action<SkinnedMeshRenderer> callback) => Routines.Run(CombineAll(callback), Life.UntilDestroyed, Object);

    IEnumerator<Wait> CombineAll(Action<SkinnedMeshRenderer> callback)
    {
        SkinnedMeshRenderer[] parts = [.. Object.GetAllBelow<SkinnedMeshRenderer>(hidden: true).Where(part => part.Mesh != null)];
        var skin = new JoinedSkin(parts, maxAtlasSize);
        foreach (var part in parts)
        {
            yield return Wait.NextFrame;
            skin.Add(part);
        }
        yield return Wait.NextFrame;
        foreach (var part in parts) Retire(part);
        var surface = material?.Copy() ?? new();
        surface.Texture = skin.Atlas;
        callback(Object.Add<SkinnedMeshRenderer>(whole => (whole.Mesh, whole.Bones, whole.SharedMaterials) = (skin.ToMesh(Object.Name), skin.Bones, [surface])));
    }

    void Retire(SkinnedMeshRenderer part)
    {
        if (DestroyOldSkinnedRendererObject && part.Object != Object) part.Object.DestroyNow();
        else if (DestroyOldSkinnedRenderer) part.DestroyNow();
        if (DisableOldSkinnedRenderer) part.Enabled = false;
    }
}
