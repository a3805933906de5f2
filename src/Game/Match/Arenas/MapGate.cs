namespace Ferrowind;

public sealed class MapGate
{
    public string gateType = "", gateOpenSoundName = "";
    public float timeToOpen;
}
