namespace Ferrowind;

/// Lets one see through a body and all that it carries.
sealed class BodyFade
{
    /// Only surfaces that may have holes are drawn with gaps.
    const float Holes = 0.01f;

    readonly Dictionary<Material, Material> thin = [], whole = [];
    Renderer[] parts = [];
    SceneObject? body;
    int weapon;

    /// Shows the last one whole again when it is another one's turn.
    public void Show(SceneObject? seen, float opacity)
    {
        if (opacity >= 1) seen = null;
        int held = seen?.Get<PlayerManager>()?.weaponManager.currentWeaponId ?? -1;
        if (seen != body || held != weapon)
        {
            Exchange(whole);
            (body, weapon) = (seen, held);
            parts = seen == null ? [] : [.. seen.GetAllBelow<Renderer>().Where(part => part is MeshRenderer or SkinnedMeshRenderer)];
            foreach (var material in parts.SelectMany(part => part.SharedMaterials)) Thin(material);
            Exchange(thin);
        }
        if (body == null) return;
        foreach (var (material, copy) in thin) copy.Set("_Color", material.Colour with { A = material.Colour.A * opacity });
    }

    /// Lines round him, and what can be seen through anyhow, stay as they are.
    void Thin(Material material)
    {
        if (material.Transparent || material.GetFloat("_Additive") > 0 || material.GetFloat("_Outline") > 0 || thin.ContainsKey(material)
            || whole.ContainsKey(material)) return;
        var copy = material.Copy();
        copy.Set("_Cutoff", MathF.Max(Holes, material.GetFloat("_Cutoff")));
        (thin[material], whole[copy]) = (copy, material);
    }

    void Exchange(Dictionary<Material, Material> materials)
    {
        foreach (var part in parts)
            if (part != null) part.SharedMaterials = [.. part.SharedMaterials.Select(material => materials.GetValueOrDefault(material, material))];
    }
}
