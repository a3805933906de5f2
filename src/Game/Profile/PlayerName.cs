namespace Ferrowind;

/// How a player calls himself.
public static class PlayerName
{
    public const int Longest = 16;

    const char FirstWide = '\u2e80', LastWide = '\ud7ff', FirstWideForm = '\uff00', LastWideForm = '\uff60';

    /// What the letters of China, Japan and Korea tell in one takes the room of two.
    public static int Counts(char letter) => letter is >= FirstWide and <= LastWide or >= FirstWideForm and <= LastWideForm ? 2 : 1;

    /// It is kept whole, and at once. Nothing is no name.
    public static void Change(string name)
    {
        if (name.Length == 0) return;
        DataManager.Instance.Gamedata.playerName = name;
        MainMenuManager.Instance.mainMenuHeading.SetTextInUI(name);
        DataManager.Instance.SaveGameData(true);
    }
}
