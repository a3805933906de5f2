namespace Ferrowind.Engine.Rendering;

/// Turns a line into a band that faces a camera.
internal static class LineShape
{
    /// Light alone would vanish before a bright wall.
    const float BeamGlow = 0.6f;

    public static void Add(LineRenderer line, CameraView view, in FlatLight light, QuadBatch batch)
    {
        var material = line.SharedMaterials.Length > 0 ? line.SharedMaterials[0] : null;
        var colour = material?.Colour ?? Colour.White;
        float glow = material is { Additive: true } ? BeamGlow : 0;
        int last = line.Points.Count - 1;
        for (int i = 0; i < last; i++)
        {
            Vector3 from = line.Points[i], to = line.Points[i + 1];
            var side = Vector3.Cross(to - from, view.Eye - from);
            if (side.LengthSquared() < 1e-9f) continue;
            side = Vector3.Normalize(side) / 2;
            var begin = side * float.Lerp(line.StartWidth, line.EndWidth, (float)i / last);
            var end = side * float.Lerp(line.StartWidth, line.EndWidth, (i + 1f) / last);
            uint first = light.Shade(colour, glow, from), second = light.Shade(colour, glow, to);
            batch.Add(material?.Texture,
                new(from - begin, new(0, 0), first), new(to - end, new(1, 0), second),
                new(to + end, new(1, 1), second), new(from + begin, new(0, 1), first));
        }
    }
}
