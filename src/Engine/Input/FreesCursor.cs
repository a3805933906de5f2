namespace Ferrowind.Engine.Input;

/// The mouse is a pointer while this element shows.
public sealed class FreesCursor : Component
{
    protected override void OnEnable() => Input.CursorFreers.Add(this);
    protected override void OnDisable() => Input.CursorFreers.Remove(this);
}
