using Prototype.NetworkLobby;

namespace Ferrowind;

/// Sets up the match that one hosts in the local network.
public sealed partial class LANGameDataSetPanel : MatchSetupPanel
{
    const string PortTaken = "UiPortTaken";

    public SettingSwitch autoFireSwitch = null!;
    public bool autoFire = true;

    public override IReadOnlyList<string> Words { get; } = ["RUIN", "DARKCITY", "OILFACTORY", "AFGHANISTAN", "ICEWORLD"];

    protected override int LongestRound => UpdateChecker.RoundTimeOffline;

    static LobbyManager Lobby => LobbyManager.s_Singleton!;

    protected override void OnEnable()
    {
        Lobby.startHostEvent += OnHostStarted;
        autoFireSwitch.Show();
        base.OnEnable();
    }

    protected override void OnDisable()
    {
        if (LobbyManager.s_Singleton.Live() is { } lobby) lobby.startHostEvent -= OnHostStarted;
    }

    protected override void OpenEntrance() => Panels.lanCreateJoinPanel.EnableInUi();

    public void OnHostStarted()
    {
        Panels.lanPlayerListPanel.EnableInUi();
        DisableInUi();
    }

    /// Who has pressed "back" meanwhile hosts nothing, and who presses twice hosts once.
    public override void OnCreateButtonClicked() => ScreenFader.Instance.StartFadeInOut(LANCreateJoinPanel.FadeIn, LANCreateJoinPanel.FadeOut, null, () =>
    {
        if (Object.Active) Create();
    });

    public void FillGameInitializationData()
    {
        var (match, advertised) = (StartData.Instance.gameStartData, StartData.Instance.broadcastData);
        (advertised.gameMode, advertised.gameName) = ($"{GameModeManager.Instance!.GameMode}", hostname.Value);
        (match.RoundTime, match.autoFire) = (Minutes, autoFire);
        (advertised.AvailablePlayerCount, advertised.JoinedPlayerCount, advertised.maxPlayers) = (match.noOfPlayers - 1, 1, match.noOfPlayers);
    }

    public void OnAutoFireClicked()
    {
        autoFire = !autoFire;
        autoFireSwitch.Show();
    }

    void Create()
    {
        FillGameInitializationData();
        if (!Lobby.StartHostRequested())
        {
            problem.Value = World.Texts.Translate(PortTaken);
            return;
        }
        Hub.SetBackButtonPressEvent(() =>
        {
            Lobby.StopHostRequest();
            Lobby.discovery.StopBroadcastOrReceiving();
        }, clearAll: false);
    }
}
