namespace Ferrowind;

/// The shape of a beam of light: an open cone that hangs down.
public sealed class LightbeamSettings
{
    public float RadiusTop = 1, RadiusBottom = 5, Length = 10;

    /// Parts around and along.
    public int Subdivisions = 25, SubdivisionsHeight = 6;
}
