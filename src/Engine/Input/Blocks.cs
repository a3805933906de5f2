namespace Ferrowind.Engine.Input;

/// While this element shows, everything drawn below it is dead to keys and pointer: for popups and loading screens.
public sealed class Blocks : Component
{
    protected override void OnEnable() => Input.Blocks.Add(this);
    protected override void OnDisable() => Input.Blocks.Remove(this);
}
