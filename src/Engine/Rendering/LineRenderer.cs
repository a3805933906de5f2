namespace Ferrowind.Engine.Rendering;

/// A flat band through points of the world that always turns its side to the camera: beams, tracers, wires.
public sealed class LineRenderer : Renderer
{
    public IList<Vector3> Points = [];
    public float StartWidth = 0.1f, EndWidth = 0.1f;

    internal override bool Measure(out Bounds box)
    {
        box = Bounds.Empty;
        if (Points.Count < 2) return false;
        for (int i = 0; i < Points.Count; i++) box = box.With(Points[i]);
        var margin = new Vector3(MathF.Max(StartWidth, EndWidth) / 2);
        box = new(box.Min - margin, box.Max + margin);
        return true;
    }
}
