namespace Ferrowind;

/// The picture of an arena from above, taken as the match begins. Around the arena it shows what lies there, and ground in the colour of the haze.
public sealed class MapPhoto
{
    const int Pixels = 2048, FramesOfExposure = 2;
    const float Above = 120, Surroundings = 2;

    static readonly Vector2 usualSize = new(140);

    readonly RenderTexture film = new(Pixels, Pixels) { Reduces = true };

    public Sprite Sprite => field ??= new(film.Texture, new(0, 0, Pixels, Pixels));

    /// From the middle of the arena to its edges.
    public Vector2 HalfArena { get; private set; } = usualSize / 2;

    /// From there to the edges of the square that the picture shows.
    public float Reach => Surroundings * MathF.Max(HalfArena.X, HalfArena.Y);

    public Colour Ground { get; private set; }

    public void Take(string mazeName)
    {
        if (MapHolder.Instance.Find(mazeName) is { } map) HalfArena = new Vector2(map.size.X, map.size.Y) / 2;
        var eye = new SceneObject("MapPhoto").Add<Camera>(camera =>
        {
            (camera.Orthographic, camera.OrthographicSize, camera.Target) = (true, Reach, film);
            (camera.Mask, camera.Far) = (LayerHolder.RayMask("visibility"), 2 * Above);
            camera.Background = Ground = camera.World.Atmosphere.Fog;
        });
        eye.Transform.Position = new(0, Above, 0);
        eye.Transform.Angles = new(90, 0, 0);
        eye.World.Routines.Run(Develop(eye.Object), Life.UntilDestroyed, eye.Object);
    }

    static IEnumerator<Wait> Develop(SceneObject eye)
    {
        yield return Wait.Frames(FramesOfExposure);
        eye.DestroyNow();
    }
}
