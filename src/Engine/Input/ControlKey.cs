namespace Ferrowind.Engine.Input;

/// Lets the keys that are bound to a control press this element, as long as the element can be used.
public sealed class ControlKey : Component
{
    public string Control { get; set; } = "";

    protected override void OnEnable() => Input.ControlKeys.Add(this);
    protected override void OnDisable() => Input.ControlKeys.Remove(this);
}
