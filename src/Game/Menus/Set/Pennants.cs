namespace Ferrowind;

/// A line of little flags between two walls, in the wind.
public sealed class Pennants : Component
{
    const float Width = 0.62f, Height = 0.85f, Sag = 1.1f, Thread = 0.02f, Gusts = 0.5f, Flutter = 7;

    static readonly Colour[] colours = [Colour.Parse("#d8402f"), Colour.Parse("#f2b33a"), Colour.Parse("#2f74c0"), Colour.Parse("#efe6d2")];

    static readonly Colour threadColour = Colour.Parse("#4a3a2c");

    /// Where the line ends, seen from its object.
    public Vector3 far = new(12, 0, 0);

    Mesh mesh = null!;
    int flags;

    protected override void OnCreate()
    {
        flags = (int)(far.Length() / (Width * 1.25f));
        int corners = flags * 3 + (flags + 1) * 2;
        mesh = new() { Name = "pennants", Vertices = new Vector3[corners], Normals = new Vector3[corners] };
        Array.Fill(mesh.Normals, Vector3.Normalize(new(0, 0.6f, -1)));
        mesh.Parts = [.. Enumerable.Range(0, colours.Length).Select(FlagCorners), ThreadCorners()];
        var cloth = colours.Append(threadColour).Select(colour =>
        {
            var material = new Material { Colour = colour };
            material.Set("_TwoSided", 1);
            return material;
        });
        OnFrame();
        Object.Add<MeshRenderer>(shown => (shown.Mesh, shown.SharedMaterials) = (mesh, [.. cloth]));
    }

    protected override void OnFrame()
    {
        float time = (float)Time.Now, half = Width / 2 / far.Length();
        for (int flag = 0; flag < flags; flag++)
        {
            float part = (flag + 0.5f) / flags, gust = World.Random.Noise(time * Gusts - part * 2, 1);
            float swing = (gust - 0.3f) * 1.1f + MathF.Sin(time * Flutter + flag * 1.7f) * 0.12f * gust;
            var (aside, down) = MathF.SinCos(swing);
            var corners = mesh.Vertices.AsSpan(flag * 3, 3);
            corners[0] = OnThread(part - half);
            corners[1] = OnThread(part + half);
            corners[2] = OnThread(part) + new Vector3(0, -down, aside) * Height;
        }
        for (int knot = 0; knot <= flags; knot++)
        {
            var place = OnThread((float)knot / flags);
            mesh.Vertices[flags * 3 + knot * 2] = place;
            mesh.Vertices[flags * 3 + knot * 2 + 1] = place + new Vector3(0, Thread, 0);
        }
        mesh.Changed();
    }

    Vector3 OnThread(float part) => far * part - new Vector3(0, Sag * 4 * part * (1 - part), 0);

    int[] FlagCorners(int colour) => [.. Enumerable.Range(0, flags * 3).Where(corner => corner / 3 % colours.Length == colour)];

    int[] ThreadCorners() => [.. Enumerable.Range(0, flags).SelectMany(knot =>
    {
        int a = flags * 3 + knot * 2;
        return new[] { a, a + 1, a + 3, a, a + 3, a + 2 };
    })];
}
