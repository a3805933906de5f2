using Prototype.NetworkLobby;

namespace Ferrowind;

/// A match near by, as a row of the list in which one looks for them. It goes when its host has fallen silent.
public sealed class HostData : Component
{
    public string ipAddress = "";
    public Text hostName = null!, joinedText = null!, availableText = null!;
    public GameMode gameMode;
    public Button joinButton = null!;

    /// Only one host at a time has it.
    public SceneObject shine = null!;

    /// The host was heard since the last look.
    public bool isSignalGetting = true;

    [NotCopied] RoutineHandle watching;

    static UiManager Panels => UiManager.instance;

    protected override void OnEnable() => watching = Routines.Run(CheckIfSignalGetting(), Life.UntilDestroyed, Object);
    protected override void OnDisable() => Routines.Stop(watching);

    public void OnJoinButtonClicked()
    {
        if (LobbyManager.s_Singleton is not { } lobby || !Panels.lanJoinGamePanel.broadcastResults.TryGetValue(ipAddress, out var match)
            || match.AvailablePlayerCount <= 0) return;
        lobby.Address = ipAddress;
        lobby.StartClientRequested();
        if (gameMode != GameMode.None) GameModeManager.Instance?.SetGameMode(gameMode);
        Panels.lanJoinGamePanel.EnablePlayerList();
        Panels.mainmenu.SetBackButtonPressEvent(lobby.StopClientRequest, clearAll: false);
    }

    public void OnJoinedValueChanged(int value) => joinedText.Value = $"Joined : {value}";

    /// Nobody can join a full match.
    public void OnAvailableValueChanged(int value)
    {
        availableText.Value = $"Available : {value}";
        joinButton.Interactable = value > 0;
    }

    IEnumerator<Wait> CheckIfSignalGetting()
    {
        float pause = Panels.lanPlayerListPanel.hostListRefreshRate;
        yield return Wait.Seconds(pause);
        while (true)
        {
            yield return Wait.Seconds(pause);
            if (!isSignalGetting) Panels.lanJoinGamePanel.RemoveFromHostList(ipAddress);
            isSignalGetting = false;
        }
    }
}
