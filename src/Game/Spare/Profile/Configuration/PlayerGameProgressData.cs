namespace Ferrowind;

/// Kills of all who have played here.
public static class PlayerGameProgressData
{
    public static int NoOfPlayersKill { get => Kept.Players; set => Kept = Kept with { Players = value }; }
    public static int NoOfBotsKill { get => Kept.Bots; set => Kept = Kept with { Bots = value }; }

    static Kills Kept
    {
        get => SaveUtility.LoadData<Kills>(Constants.PlayerGameProgressDataString);
        set => SaveUtility.SaveData(value, Constants.PlayerGameProgressDataString);
    }

    readonly record struct Kills(int Players, int Bots);
}
