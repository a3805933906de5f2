namespace Ferrowind;

public sealed class KeyRow
{
    /// What the game asks for; or the element that the keys press.
    public string name = "", control = "";

    /// For an axis backwards, forwards.
    public string[] keys = [];
}
