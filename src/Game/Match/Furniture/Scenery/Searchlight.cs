namespace Ferrowind;

/// Finds the player here, and keeps its beam on him.
public sealed class Searchlight : Component
{
    const float SizeOfGlare = 7, BeforeNose = 0.6f;

    static readonly Vector3 belowNose = new(0, -1.4f, 0);
    static LightbeamSettings Narrow => new() { RadiusTop = 0.2f, RadiusBottom = 3, Length = 40, Subdivisions = 16, SubdivisionsHeight = 6 };
    static readonly Colour white = new(0.85f, 0.93f, 1, 0.32f);

    public smoothLookAt look = null!;

    public static void Hang(Transform helicopter)
    {
        var eye = new SceneObject("Searchlight", helicopter);
        eye.Transform.LocalPosition = belowNose;
        eye.Add<Searchlight>(search => search.look = eye.Add<smoothLookAt>());
        var beam = new SceneObject("Beam", eye.Transform);
        beam.Transform.LocalRotation = Orientation.Towards(Vector3.UnitY, -Vector3.UnitZ); // a beam hangs down, and the eye looks ahead
        Haze.Fill(beam, Narrow, white);
        Glare(eye.Transform);
    }

    /// Who stands in the light sees no beam, but is dazzled.
    static void Glare(Transform eye)
    {
        var glare = new SceneObject("Glare", eye);
        (glare.Transform.LocalPosition, glare.Transform.LocalScale) = (new(0, 0, BeforeNose), new(SizeOfGlare));
        var light = ShotEffects.Glowing(Colour.White);
        light.Texture = eye.World.Assets.Load<Texture>("effects/spark");
        glare.Add<MeshRenderer>(look => (look.Mesh, look.SharedMaterials) = (eye.World.Assets.Load<Mesh>("shapes/plane"), [light]));
    }

    protected override void OnFrame() => look.target = GameManager.Instance?.LocalPlayer.Live()?.Transform;
}
