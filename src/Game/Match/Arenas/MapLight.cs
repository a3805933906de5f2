namespace Ferrowind;

/// The air of an arena. What the sky sends into its shade is baked into its model.
public sealed class MapLight
{
    public Colour ambientLightColor, sunColor, fogColor;

    /// How far the sun's rays look down, and where they go.
    public Vector2 sunAngles;
    public float sunStrength;
    public float fogFrom, fogTo;
}
