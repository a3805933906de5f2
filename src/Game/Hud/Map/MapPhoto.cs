namespace Ferrowind;

/// The picture of an arena from above, taken as the match begins.
public sealed class MapPhoto
{
    const int Pixels = 1024, FramesOfExposure = 2;
    const float Above = 120, UsualReach = 70, ClearAir = 10_000;

    readonly RenderTexture film = new(Pixels, Pixels);

    public Sprite Sprite => field ??= new(film.Texture, new(0, 0, Pixels, Pixels));

    /// From the middle of the arena to the edges of the square that it shows.
    public float Reach { get; private set; } = UsualReach;

    public void Take(string mazeName)
    {
        if (MapHolder.Instance.Find(mazeName) is { } map) Reach = MathF.Max(map.size.X, map.size.Y) / 2;
        var eye = new SceneObject("MapPhoto").Add<Camera>(camera =>
        {
            (camera.Orthographic, camera.OrthographicSize, camera.Target) = (true, Reach, film);
            (camera.Mask, camera.Far) = (LayerHolder.RayMask("visibility"), 2 * Above);
        });
        eye.Transform.Position = new(0, Above, 0);
        eye.Transform.Angles = new(90, 0, 0);
        eye.World.Routines.Run(Develop(eye, eye.World.Atmosphere));
    }

    /// From so high up one would see nothing but haze.
    static IEnumerator<Wait> Develop(Camera eye, Atmosphere air)
    {
        var (from, to) = (air.FogStart, air.FogEnd);
        (air.FogStart, air.FogEnd) = (ClearAir, 2 * ClearAir);
        yield return Wait.Frames(FramesOfExposure);
        if (eye == null) yield break; // another scene, with other air
        eye.Object.DestroyNow(); // before the haze is back
        (air.FogStart, air.FogEnd) = (from, to);
    }
}
