#pragma warning disable
// Signatures for those who build beside this module; each goes when its own file comes.

namespace Ferrowind.Engine.Input;

public enum Key { None = 0 }
internal interface IInputDevice { }
public sealed class InputMap
{
    internal InputMap(World world) { } internal IInputDevice? Device; internal void Read() { }
    public bool Held(string button) => false; public bool Pressed(string button) => false; public bool Clicked(string button) => false; public float Axis(string name) => 0;
    public void Bind(string control, params Key[] keys) { } public IReadOnlyList<Key> Keys(string control) => []; public void Reset() { } public bool CursorFree { get; }
    public bool KeyHeld(Key key) => false; public bool KeyPressed(Key key) => false; public string Typed { get; } public InputScript Script { get; }
}
public sealed class InputScript { public void Down(Key key) { } public void Up(Key key) { } public void Tap(Key key) { } public void Look(float x, float y) { } public void Point(float x, float y) { } public void Click(SceneObject element) { } }
public sealed class ControlKey : Component { public string Control; } public sealed class ButtonControl : Component { public string Button; }
public sealed class Stick : Component { public string XAxis, YAxis; public event Action? Pushed, Released; public bool Accepts = true; } public sealed class LookArea : Component { public string XAxis, YAxis; public bool Accepts = true; }
public sealed class FreesCursor : Component { } public sealed class Blocks : Component { }
