namespace Ferrowind.Engine.Interface;

/// Fades an element and all below it, or makes them deaf, together.
public sealed class CanvasGroup : Component
{
    public float Alpha { get; set; } = 1;
    public bool Interactable { get; set; } = true;

    /// The groups above don't count for this one.
    public bool IgnoresParents { get; set; }
}
