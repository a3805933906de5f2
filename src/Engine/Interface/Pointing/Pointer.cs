namespace Ferrowind.Engine.Interface;

/// What presses or points: the mouse, or a key that stands for it. Position and movement are points of the virtual screen.
public readonly record struct Pointer(Vector2 Position, Vector2 Moved, int Id, SceneObject? Pressed);
