namespace Ferrowind;

public sealed class MapRow
{
    /// Its scene when one plays alone; what names its pictures.
    public string mazeName = "", word = "";

    public string Picture => "MapImage/" + word;
}
