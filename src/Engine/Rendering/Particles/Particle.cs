namespace Ferrowind.Engine.Rendering;

internal struct Particle
{
    public Vector3 Position, Velocity;
    public float Age, Life, Size, Angle, Spin, Phase;
    public int Number;
}
