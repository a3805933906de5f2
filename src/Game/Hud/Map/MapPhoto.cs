namespace Ferrowind;

/// A picture of the whole arena from above, taken as a match begins.
public sealed class MapPhoto
{
    const int Pixels = 1024, FramesOfExposure = 3;
    const float Above = 120, Margin = 20, Smallest = 30;

    readonly RenderTexture film = new(Pixels, Pixels);

    public Sprite Sprite => field ??= new(film.Texture, new(0, 0, Pixels, Pixels));

    /// What it shows: a square around this point.
    public Vector2 Middle { get; private set; }
    public float Reach { get; private set; } = Smallest;

    /// The places where players start lie all over an arena.
    public void Take(Transform? places)
    {
        var (low, high) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        for (int i = 0; i < places?.Count; i++)
        {
            var place = new Vector2(places[i].Position.X, places[i].Position.Z);
            (low, high) = (Vector2.Min(low, place), Vector2.Max(high, place));
        }
        if (low.X > high.X) (low, high) = (default, default);
        Middle = (low + high) / 2;
        Reach = MathF.Max(Smallest, MathF.Max(high.X - low.X, high.Y - low.Y) / 2 + Margin);
        Expose();
    }

    void Expose()
    {
        var eye = new SceneObject("MapPhoto").Add<Camera>(camera =>
        {
            (camera.Orthographic, camera.OrthographicSize, camera.Target) = (true, Reach, film);
            (camera.Mask, camera.Far) = (LayerHolder.RayMask("visibility"), 2 * Above);
        });
        eye.Transform.Position = new(Middle.X, Above, Middle.Y);
        eye.Transform.Angles = new(90, 0, 0);
        eye.World.Routines.Run(PutAway(eye));
    }

    static IEnumerator<Wait> PutAway(Camera eye)
    {
        yield return Wait.Frames(FramesOfExposure);
        if (eye != null) eye.Object.Destroy();
    }
}
