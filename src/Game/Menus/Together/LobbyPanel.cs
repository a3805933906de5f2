namespace Ferrowind;

/// Where players wait for their match: who is there, what will be played, and for one of them the button that begins it.
public abstract class LobbyPanel : Component
{
    public PlayerSeats places = null!;
    public LobbySquad squad = null!;
    public Image selectedMap = null!;
    public Text selectedMapText = null!, roundTime = null!;
    public LocalizedText mode = null!;
    public Button playButton = null!;

    /// What happens next, and who is waited for.
    public LocalizedText state = null!;

    protected static MainMenuManager Hub => MainMenuManager.Instance;
    protected static UiManager Panels => UiManager.instance;

    public abstract void OnPlayButtonClicked();

    public void ShowMatch()
    {
        mode.Term = $"Ui{GameModeManager.Instance!.GameMode}";
        roundTime.Value = $"{StartData.Instance.gameStartData.RoundTime} min";
        if (MapHolder.Instance.Find(Session.Instance.Mazename) is not { } map) return;
        selectedMap.Load(map.Picture);
        selectedMapText.Value = World.Texts.Translate("Ui" + map.mazeName);
    }
}
