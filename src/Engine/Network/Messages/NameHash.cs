namespace Ferrowind.Engine.Network;

/// Names as numbers, the same in every game.
public static class NameHash
{
    public static uint Of(string text)
    {
        uint hash = 0;
        foreach (char c in text) hash = hash * 31 + c;
        return hash;
    }
}
