namespace Ferrowind;

/// A few birds that circle high over the square: they beat their wings for a while, and glide.
public sealed class Birds : Component
{
    const int Flock = 7, CornersOfBird = 4;
    const float Round = 26, RoundsPerSecond = 0.035f, Span = 1.1f, Length = 0.55f, Beat = 15, Lift = 0.55f;

    static readonly int[] wings = [0, 1, 2, 0, 2, 3];

    readonly Mesh mesh = new() { Name = "birds", Vertices = new Vector3[Flock * CornersOfBird], Normals = new Vector3[Flock * CornersOfBird] };

    protected override void OnCreate()
    {
        mesh.Parts = [[.. Enumerable.Range(0, Flock).SelectMany(bird => wings.Select(corner => bird * CornersOfBird + corner))]];
        var feathers = new Material { Colour = new(0.13f, 0.13f, 0.17f) };
        feathers.Set("_Unlit", 1);
        feathers.Set("_TwoSided", 1);
        Object.Add<MeshRenderer>(shown => (shown.Mesh, shown.SharedMaterials) = (mesh, [feathers]));
        OnFrame();
    }

    protected override void OnFrame()
    {
        for (int bird = 0; bird < Flock; bird++) Fly(bird, (float)Time.Now);
        mesh.Changed();
    }

    /// Head, left wing, tail, right wing.
    void Fly(int bird, float time)
    {
        float own = World.Random.Noise(time * 0.11f, bird * 7), round = Round * (0.6f + 0.6f * own);
        var (z, x) = MathF.SinCos(MathF.Tau * (time * RoundsPerSecond + (float)bird / Flock + own * 0.2f));
        var place = new Vector3(x * round, own * 7, z * round);
        Vector3 ahead = new(-z, 0, x), aside = new(x, 0, z);
        bool glides = World.Random.Noise(time * 0.4f, bird * 7 + 3) < 0.45f;
        float lift = glides ? Lift * 0.3f : MathF.Sin(time * Beat + bird) * Lift;
        var corners = mesh.Vertices.AsSpan(bird * CornersOfBird, CornersOfBird);
        corners[0] = place + ahead * Length;
        corners[1] = place + aside * Span + new Vector3(0, lift, 0);
        corners[2] = place - ahead * Length;
        corners[3] = place - aside * Span + new Vector3(0, lift, 0);
    }
}
