namespace Ferrowind;

public sealed class LayerRow
{
    public int number;
    public string name = "";
}
