namespace Ferrowind;

/// Lets the map glide under the hand that drags it. Switched off, it is back in its place.
public sealed class MinimapCameraController : Component
{
    public float smoothTime = 0.5f, transitionSpeed = 125;

    Vector3 deltaPosition, _velocity, position;

    /// How far the view has gone from where it belongs.
    public Vector2 LocalPosition => new(position.X, position.Y);

    /// Counts for one frame.
    public void SetDeltaPosition(float x, float z) => deltaPosition = new(x, z, 0);

    /// By so much in this frame. What the hand does at a steady pace, the map does at the same one.
    public void Follow(Vector2 moved)
    {
        if (Time.Delta <= 0) return;
        var delta = moved * smoothTime / (Time.Delta * Time.Delta * transitionSpeed);
        SetDeltaPosition(delta.X, delta.Y);
    }

    protected override void OnLateFrame()
    {
        var goal = position + deltaPosition * Time.Delta * transitionSpeed;
        position = FastImplementations.SmoothDamp(position, goal, ref _velocity, smoothTime);
        deltaPosition = Vector3.Zero;
    }

    protected override void OnDisable() => position = _velocity = deltaPosition = Vector3.Zero;
}
