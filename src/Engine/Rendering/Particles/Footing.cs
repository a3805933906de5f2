namespace Ferrowind.Engine.Rendering;

/// Where a cloud stands on the ground it thins out: else the ground would cut each of its particles in a hard line.
internal readonly struct Footing
{
    /// Up to here a particle is thin, and its middle is never lower; in halves of its width.
    const float Thin = 0.5f;

    readonly Vector3 up;
    readonly float height, thinTo;

    public Footing(Plane ground, Vector3 middle, float half)
    {
        (up, thinTo) = (ground.Normal, half * Thin);
        float above = Plane.DotCoordinate(ground, middle);
        height = MathF.Max(above, thinTo);
        Middle = middle + up * (height - above);
        Opacity = Math.Clamp(1 + above / half, 0, 1);
    }

    public Vector3 Middle { get; }

    /// What has sunk into the ground is gone.
    public float Opacity { get; }

    public void Fit(ref QuadCorner corner)
    {
        float above = height + Vector3.Dot(up, corner.Position - Middle);
        if (above >= thinTo) return;
        if (above < 0)
        {
            float left = height / (height - above);
            (corner.Position, corner.Uv) = (Vector3.Lerp(Middle, corner.Position, left), Vector2.Lerp(new(0.5f), corner.Uv, left));
        }
        corner.Colour = QuadCorner.Thin(corner.Colour, MathF.Max(0, above / thinTo));
    }
}
