namespace Ferrowind;

/// Turns an object that is dragged with the mouse.
public sealed class MouseLookCustom : Component
{
    public float _sensitivity = 1;

    protected override void OnFrame()
    {
        if (Input.KeyHeld(Key.MouseLeft))
            Transform.Rotation = Orientation.FromAngles(new(0, Input.Axis("Mouse X") * _sensitivity * Time.Delta, 0)) * Transform.Rotation;
    }
}
