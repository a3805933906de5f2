namespace Ferrowind.Engine;

/// A smooth way through all its points at an even pace.
sealed class Curve
{
    readonly Vector3[] points;
    readonly float[] distances;

    public Curve(IReadOnlyList<Vector3> through)
    {
        points = [.. through];
        distances = new float[points.Length];
        for (int i = 1; i < points.Length; i++) distances[i] = distances[i - 1] + Vector3.Distance(points[i - 1], points[i]);
    }

    /// The place after a part of the way, from 0 to 1.
    public Vector3 At(float part)
    {
        if (part <= 0 || points.Length == 1) return points[0];
        if (part >= 1) return points[^1];
        float way = part * distances[^1];
        int next = 1;
        while (next < points.Length - 1 && distances[next] < way) next++;

        float length = distances[next] - distances[next - 1];
        if (length <= 0) return points[next];
        float k = (way - distances[next - 1]) / length;
        Vector3 from = points[next - 1], to = points[next];
        Vector3 leaving = Direction(next - 1) * length, arriving = Direction(next) * length;
        return from * (2 * k * k * k - 3 * k * k + 1) + leaving * (k * k * k - 2 * k * k + k)
            + to * (3 * k * k - 2 * k * k * k) + arriving * (k * k * k - k * k);
    }

    /// How the way passes through a point: as from the one before it to the one after it.
    Vector3 Direction(int point)
    {
        int before = Math.Max(point - 1, 0), after = Math.Min(point + 1, points.Length - 1);
        float length = distances[after] - distances[before];
        return length > 0 ? (points[after] - points[before]) / length : Vector3.Zero;
    }
}
