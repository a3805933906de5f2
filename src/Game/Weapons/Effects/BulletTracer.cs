namespace Ferrowind;

/// The glow of a bullet on its way.
public sealed class BulletTracer : MonobehaviorBase
{
    const float Length = 6;

    public float velocity = 200;
    public LineRenderer line = null!;

    [NotCopied] readonly Vector3[] points = new Vector3[2];
    float left;

    /// Forward until it has come so far.
    public void Fly(float distance)
    {
        left = distance;
        line.Points = points;
        Show();
    }

    protected override void OnFrame()
    {
        float way = MathF.Min(velocity * Time.Delta, left);
        Transform.Position += Transform.Forward * way;
        left -= way;
        Show();
    }

    void Show() => (points[0], points[1]) = (Transform.Position, Transform.Position + Transform.Forward * MathF.Min(Length, left));
}
