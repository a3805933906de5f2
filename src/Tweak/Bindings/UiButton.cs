namespace Ostrikan;

/// The control in the panel that belongs to a binding.
public sealed record UiButton(SceneObject go, UiButtonType bType);
