namespace Ferrowind.Engine.Rendering;

/// What one camera sees in this frame.
internal sealed class CameraView
{
    const float OrdinaryView = 0.577f;

    public Camera Camera { get; private set; } = null!;
    public Vector3 Eye { get; private set; }
    public Matrix4x4 View { get; private set; }
    public Matrix4x4 ViewProjection { get; private set; }
    public Frustum Frustum { get; private set; }
    public List<Renderer> Seen { get; } = [];

    /// Compared with a view of 60 degrees: how many times bigger everything looks.
    public float Narrowness { get; private set; }
    public bool ShowsSky => Camera.ClearsColour && !Camera.Orthographic;

    public void Aim(Camera camera)
    {
        Camera = camera;
        Eye = camera.Transform.Position;
        View = camera.View;
        ViewProjection = View * camera.Lens;
        Frustum = new(ViewProjection);
        Narrowness = camera.Orthographic ? 1 : OrdinaryView / MathF.Tan(float.DegreesToRadians(camera.FieldOfView) / 2);
        Seen.Clear();
    }

    public bool Sees(int layer, in Bounds box) => (Camera.Mask >> layer & 1) != 0 && Frustum.Sees(box);
}
