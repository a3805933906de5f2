namespace Ferrowind;

/// Finds the player here, and keeps its beam on him.
public sealed class Searchlight : Component
{
    const float Slowness = 1.6f;

    static readonly Vector3 belowNose = new(0, -1.4f, 0);
    static LightbeamSettings Narrow => new() { RadiusTop = 0.2f, RadiusBottom = 3, Length = 40, Subdivisions = 16, SubdivisionsHeight = 6 };
    static readonly Colour white = new(0.85f, 0.93f, 1, 0.16f);

    public smoothLookAt look = null!;

    public static void Hang(Transform helicopter)
    {
        var eye = new SceneObject("Searchlight", helicopter);
        eye.Transform.LocalPosition = belowNose;
        eye.Add<Searchlight>(search => search.look = eye.Add<smoothLookAt>(look => look.damping = Slowness));
        var beam = new SceneObject("Beam", eye.Transform);
        beam.Transform.LocalRotation = Orientation.Towards(Vector3.UnitY, -Vector3.UnitZ); // a beam hangs down, and the eye looks ahead
        Haze.Fill(beam, Narrow, white);
    }

    protected override void OnFrame() => look.target = GameManager.Instance?.LocalPlayer.Live()?.Transform;
}
