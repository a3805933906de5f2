/*
 * Gives a mesh an ObjectFader that highlights it for a limited time. EnableDamage clears the
 * player's flag separately; the faders don't do it.
 */
namespace Ferrowind;

/// Marks parts of a player that can't be hurt yet.
public sealed class PlayerHighlighter : Component
{
    public Material meshHighlighter = null!;
    public PlayerManager player = null!;

    public void AddHighlighterToMesh(MeshRenderer? mesh) => Highlight(mesh);
    public void AddHighlighterToSkinnedMesh(SkinnedMeshRenderer? mesh) => Highlight(mesh);
    public void EnableDamage() => player.gameethaydamagenailevanu = false;

    void Highlight(Renderer? mesh)
    {
        if (mesh == null || !mesh.Object.ActiveInHierarchy) return;
        // A fader that is still on the mesh is used again.
        var fader = mesh.Object.Get<ObjectFader>() ?? mesh.Object.Add<ObjectFader>();
        (fader.myRenderer, fader.highlighterMaterial) = (mesh, meshHighlighter);
        // Called by hand only after both fields are set, since OnStart reads them.
        fader.OnStart();
    }
}
