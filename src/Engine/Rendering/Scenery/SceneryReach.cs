namespace Ferrowind.Engine.Rendering;

/// Where scenery stands: Backdrop is far outside and throws no shadows on the arena, and Land is the ground there.
internal enum SceneryReach { Near, Backdrop, Land }
