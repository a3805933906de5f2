namespace Ferrowind.Engine.Rendering;

/// How many layers of particles lie over the picture. An explosion right before the eye would take longer to draw than all the rest.
internal sealed class Crowd
{
    /// So many layers are drawn as they are. With more of them, particles merge as if they were up to so many times wider.
    const float Ordinary = 1, Closest = 2.5f;
    /// Of a particle whose half width equals its distance, in pictures.
    const float Area = 1.3f;

    float layers;

    public float Closeness { get; private set; } = 1;

    /// The next picture is judged by the last one.
    public void Begin()
    {
        Closeness = Math.Clamp(MathF.Sqrt(layers / Ordinary), 1, Closest);
        layers = 0;
    }

    public void Add(float width) => layers += MathF.Min(width * width, 1) * Area;
}
