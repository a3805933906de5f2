namespace Ferrowind;

/// The root of a map: its name, its gate and where players appear.
public sealed class Maze : Component
{
    /// Also the name of its picture from above.
    public string mazeName = "";

    /// What one walks on below, and on everything built.
    public string ground = "stone", floor = "stone";
    public GateController? gate;
    public Transform? spawnPointsParent;
    public Colour ambientLightColor = Colour.White;
    public LightProbe? reflectionProbe;

    /// A map that stands in its scene brings its own lights.
    protected override void OnCreate() => World.Atmosphere.Ambient = Colour.White;

    public void ShowGateIndicator() => gate.Live()?.ShowGateIndicator();
    public void HideGateIndicator() => gate.Live()?.HideGateIndicator();
}
