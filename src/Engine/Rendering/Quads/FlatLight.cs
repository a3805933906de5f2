namespace Ferrowind.Engine.Rendering;

/// How light and fog change the colours of flat pictures at a place; in colours of the screen, as they skip the surfaces' film curve.
internal readonly record struct FlatLight(Vector3 Tint, Vector3 Fog, Vector2 FogReach, Vector3 Eye)
{
    /// A corner's colour with premultiplied opacity; things that glow keep their own light, but fade in the fog.
    public uint Shade(Colour colour, float glow, Vector3 place)
    {
        float haze = Math.Clamp((Vector3.Distance(place, Eye) - FogReach.X) * FogReach.Y, 0, 1);
        var own = new Vector3(colour.R, colour.G, colour.B);
        var lit = Vector3.Lerp(Vector3.Lerp(own * Tint, own, glow), Vector3.Lerp(Fog, Vector3.Zero, glow), haze);
        return QuadCorner.Pack(new(lit.X, lit.Y, lit.Z, colour.A), glow);
    }
}
