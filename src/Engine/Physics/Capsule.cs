namespace Ferrowind.Engine.Physics;

/// An upright capsule; Half is half the length of its straight part.
internal readonly record struct Capsule(Vector3 Centre, float Half, float Radius)
{
    public Vector3 Feet => Centre - new Vector3(0, Half + Radius, 0);

    public Bounds Bounds
    {
        get
        {
            var reach = new Vector3(Radius, Half + Radius, Radius);
            return new(Centre - reach, Centre + reach);
        }
    }

    public static Capsule Standing(Vector3 feet, float height, float radius) =>
        new(feet + new Vector3(0, height / 2, 0), MathF.Max(0, height / 2 - radius), radius);

    public Capsule Moved(Vector3 way) => this with { Centre = Centre + way };
}
