namespace Ferrowind;

/// Moves a little about its place, as a camera in somebody's hands.
public sealed class Drifts : Component
{
    const float Pace = 0.13f;

    /// How far at most, in units and degrees.
    public Vector3 way = new(0.12f, 0.07f, 0.05f), turn = new(0.7f, 1.1f, 0);

    Vector3 place, angles;

    protected override void OnCreate() => (place, angles) = (Transform.LocalPosition, Transform.LocalAngles);

    protected override void OnFrame()
    {
        float time = (float)Time.Now * Pace;
        Transform.LocalPosition = place + way * About(time, 0);
        Transform.LocalAngles = angles + turn * About(time, 3);
    }

    Vector3 About(float time, int line) =>
        new Vector3(World.Random.Noise(time, line), World.Random.Noise(time, line + 1), World.Random.Noise(time, line + 2)) * 2 - Vector3.One;
}
