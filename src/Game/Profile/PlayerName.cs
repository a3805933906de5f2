namespace Ferrowind;

/// How a player calls himself.
public static class PlayerName
{
    public const int Longest = 16;

    /// It is kept whole, and at once. Nothing is no name.
    public static void Change(string name)
    {
        if (name.Length == 0) return;
        DataManager.Instance.Gamedata.playerName = name;
        MainMenuManager.Instance.mainMenuHeading.SetTextInUI(name);
        DataManager.Instance.SaveGameData(true);
    }
}
