namespace Ferrowind.Engine.Input;

/// An element that turns the movement of a captured mouse into two axes, for looking around.
public sealed class LookArea : Component
{
    public string XAxis { get; set; } = "";
    public string YAxis { get; set; } = "";

    /// Off: deaf, while it stays in view.
    public bool Accepts { get; set; } = true;

    protected override void OnEnable() => Input.LookAreas.Add(this);
    protected override void OnDisable() => Input.LookAreas.Remove(this);
}
