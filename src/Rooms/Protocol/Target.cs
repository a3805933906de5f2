namespace Ferrowind.Rooms;

/// Who gets a call: one of these, or a player's number.
public static class Target
{
    public const byte Others = 0, Master = 255;
}
