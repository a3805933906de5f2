/*
 * Adds a highlight material to a renderer for UpdateChecker.ShieldTimer seconds, then takes it off
 * and destroys itself. PlayerHighlighter fills in the two fields and calls OnStart, after which
 * OnFrame counts the time down. Its end and a disabling both lead to RemoveHighlight.
 */
namespace Ferrowind;

/// Outlines one mesh for as long as a newcomer can't be hurt, then removes itself.
public sealed class ObjectFader : Component
{
    public Renderer myRenderer = null!;
    public Material highlighterMaterial = null!;

    float secondsLeft;
    bool isHighlighted;

    /// Begins once renderer and highlight are given.
    public new void OnStart()
    {
        // A second call while highlighted would add the material twice and start the time anew.
        if (isHighlighted) return;
        if (!myRenderer.Material.Has("_Color"))
        {
            Destroy();
            return;
        }
        (secondsLeft, isHighlighted) = (UpdateChecker.ShieldTimer, true);
        AssignMaterials();
    }

    protected override void OnFrame()
    {
        if (isHighlighted && (secondsLeft -= Time.Delta) <= 0) RemoveHighlight();
    }

    protected override void OnDisable() => RemoveHighlight();

    public void RemoveHighlight()
    {
        if (!isHighlighted) return;
        // Cleared before Destroy, so that a call from OnDisable finds nothing left to do.
        isHighlighted = false;
        ReassignMaterial();
        Destroy();
    }

    void AssignMaterials() => myRenderer.SharedMaterials = [.. myRenderer.SharedMaterials, highlighterMaterial];
    /// <summary>
    /// Filters the present list, so materials that were added meanwhile stay.
    /// </summary>
    void ReassignMaterial() => myRenderer.SharedMaterials = [.. myRenderer.SharedMaterials.Where(material => material != highlighterMaterial)];
}
