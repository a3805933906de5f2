namespace Ferrowind.Engine.Rendering;

/// An eye in the world. Screen points are virtual pixels from the bottom left, viewport points 0 to 1; their z is the depth along the view.
public sealed class Camera : Component
{
    const float NearestDepth = 1e-5f;

    public int Order;
    /// The layers that it draws, one bit each.
    public int Mask = -1;
    /// Degrees from the bottom to the top of the picture.
    public float FieldOfView = 60;
    /// Half the height of an orthographic picture, in units.
    public float OrthographicSize = 5;
    public float Near = 0.1f, Far = 500;
    public bool Orthographic;
    public bool ClearsColour = true;
    /// The part of the window that it draws to, in 0 to 1.
    public Rect Viewport = new(0, 0, 1, 1);
    public Colour Background = Colour.Black;
    public RenderTexture? Target;

    /// The first enabled camera that draws to the window.
    public static Camera? Main => World.Current.Stage.MainCamera;

    internal float Aspect => Viewport.Width * Canvas.X / MathF.Max(1, Viewport.Height * Canvas.Y);
    internal Matrix4x4 View => Projection.View(Transform.Position, Transform.Rotation);
    internal Matrix4x4 Lens => Orthographic
        ? Projection.Box(new(-HalfView(1), Near), new(HalfView(1), Far))
        : Projection.Perspective(FieldOfView, Aspect, Near, Far);

    Vector2 Canvas => Target is { } target ? new(target.Width, target.Height) : new(World.Screen.Width, World.Screen.Height);

    protected override void OnEnable() => World.Stage.Add(this);
    protected override void OnDisable() => World.Stage.Remove(this);

    public Vector3 ToViewport(Vector3 world)
    {
        var seen = Vector3.Transform(world - Transform.Position, Quaternion.Conjugate(Transform.Rotation));
        float depth = MathF.Abs(seen.Z) < NearestDepth ? NearestDepth : seen.Z;
        var place = new Vector2(seen.X, seen.Y) / HalfView(depth);
        return new(place.X / 2 + 0.5f, place.Y / 2 + 0.5f, seen.Z);
    }

    public Vector3 ToScreen(Vector3 world)
    {
        var place = ToViewport(world);
        return new((Viewport.X + place.X * Viewport.Width) * Canvas.X, (Viewport.Y + place.Y * Viewport.Height) * Canvas.Y, place.Z);
    }

    /// The ray that starts on the near plane below a screen point.
    public Ray ScreenRay(Vector2 point)
    {
        var place = (point / Canvas - new Vector2(Viewport.X, Viewport.Y)) / new Vector2(Viewport.Width, Viewport.Height);
        var start = new Vector3((place * 2 - Vector2.One) * HalfView(Near), Near);
        var direction = Orthographic ? Vector3.UnitZ : Vector3.Normalize(start);
        return new(Transform.Position + Vector3.Transform(start, Transform.Rotation), Vector3.Transform(direction, Transform.Rotation));
    }

    Vector2 HalfView(float depth)
    {
        float height = Orthographic ? OrthographicSize : MathF.Tan(float.DegreesToRadians(FieldOfView) / 2) * depth;
        return new(height * Aspect, height);
    }
}
