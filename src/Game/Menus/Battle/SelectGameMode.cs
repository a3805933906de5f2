namespace Ferrowind;

/// The play panel: an arena, a mode, and off one goes. The choice is there again at the next start.
public sealed class SelectGameMode : Component
{
    const string MapPreference = "map", ModePreference = "modeName", FirstMode = "TeamdeathMatch";

    /// One for each of PlayPanel's modes; one for each map and a last one for any map.
    public List<Image> offlineMode = [], mapsList = [];
    public Colour highlightColor, normalColor;

    /// What the chosen mode is about.
    public LocalizedText aimOfMode = null!;

    int map;
    string mode = FirstMode;

    public static int ChosenMap => World.Current.Preferences.GetInt(MapPreference, Hub.mapName.Count);
    public static string ChosenMode =>
        World.Current.Preferences.GetText(ModePreference, FirstMode) is var name && PlaceOf(name) >= 0 ? name : FirstMode;

    static MainMenuManager Hub => MainMenuManager.Instance;

    protected override void OnEnable()
    {
        OnSelectMap(ChosenMap);
        SetGameMode(ChosenMode);
    }

    public void OnSelectMap(int number)
    {
        if (!Highlight(mapsList, number)) return;
        map = number;
        World.Preferences.Set(MapPreference, number);
    }

    public void OnSelectMode(int number)
    {
        if (number >= 0 && number < PlayPanel.modes.Length) SetGameMode(PlayPanel.modes[number].Name);
    }

    public void SetGameMode(string name)
    {
        mode = name;
        Highlight(offlineMode, PlaceOf(name));
        aimOfMode.Term = $"Ui{name}Aim";
        World.Preferences.Set(ModePreference, name);
    }

    public void OnPlayOfflineButtonClilcked()
    {
        GameModeManager.Instance?.SetGameMode(mode);
        Hub.isFromMission = true;
        if (map == Hub.mapName.Count) Hub.OfflineCampaignButtonClicked();
        else Hub.OfflineCampaignButtonClickedNew(map);
    }

    public void OnTrainingClicked()
    {
        TutorialPass.Open();
        Hub.OnTutorialBattleClicked();
    }

    public void OnPlayOnlineButtonClicked()
    {
        Hub.SetGameMode(mode);
        Hub.isFromMission = true;
        Hub.OnQuickPlayButtonClicked();
    }

    static int PlaceOf(string mode) => Array.FindIndex(PlayPanel.modes, known => known.Name == mode);

    bool Highlight(List<Image> tiles, int chosen)
    {
        for (int i = 0; i < tiles.Count; i++)
        {
            tiles[i].Colour = i == chosen ? highlightColor : normalColor;
            Skin.Tick(tiles[i], i == chosen);
        }
        return chosen >= 0 && chosen < tiles.Count;
    }
}
