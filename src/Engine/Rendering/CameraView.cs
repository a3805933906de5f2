namespace Ferrowind.Engine.Rendering;

/// What one camera sees in this frame.
internal sealed class CameraView
{
    public Camera Camera { get; private set; } = null!;
    public Vector3 Eye { get; private set; }
    public Matrix4x4 View { get; private set; }
    public Matrix4x4 ViewProjection { get; private set; }
    public Frustum Frustum { get; private set; }
    public List<Renderer> Seen { get; } = [];

    public void Aim(Camera camera)
    {
        Camera = camera;
        Eye = camera.Transform.Position;
        View = camera.View;
        ViewProjection = View * camera.Lens;
        Frustum = new(ViewProjection);
        Seen.Clear();
    }

    public bool Sees(int layer, in Bounds box) => (Camera.Mask >> layer & 1) != 0 && Frustum.Sees(box);
}
