using Ferrowind;

namespace Prototype.NetworkLobby;

/// A player in the lobby, as a row of the list that all games show. Carries his name, and the host's signal to begin.
[LanChannel(4)]
public sealed class LobbyPlayer : LanLobbyPlayer
{
    const float SecondsBeforeReady = 0.2f, SecondsBeforeName = 0.1f;
    const int HostSlot = 0;

    public Text playerNameText = null!, playerNumber = null!;

    /// This game follows the first signal only.
    bool _isCalledOnce;

    public string playerName { get; private set; } = "";
    public bool IsLocalPlayer => IsMine;

    /// As the others will see him in the match. None until he has said so.
    public SoldierLook? Look { get; private set; }

    /// The host begins whenever he likes.
    public bool IsReady => ReadyToBegin || Slot == HostSlot;

    protected override void OnEnterLobby()
    {
        base.OnEnterLobby();
        LobbyManager.s_Singleton!.AddPlayer(this, IsMine);
        if (IsMine) Routines.Run(UpdatePlayerName(), Life.UntilDestroyed, Object);
        else LobbyManager.s_Singleton.Slots.OfType<LobbyPlayer>().FirstOrDefault(row => row.IsMine)?.TellLook(); // he hasn't heard it yet
        if (Decides) CallRpcUpdateGameStartData(StartData.Instance.gameStartData.SerializeGameStartData());
    }

    protected override void OnReadyChanged() => Object.Get<LobbyPlayerInGame>()?.OnReadyClicked(IsReady);

    protected override void OnDestroy()
    {
        base.OnDestroy();
        LobbyManager.s_Singleton?.lobbyPlayerList.Live()?.RemovePlayer(this);
    }

    public void SetNumber(int number) => playerNumber.Value = $"{number}";

    /// The host presses "play"; all others are ready by themselves.
    public void OnReadyClicked() => SendReadyToBegin();

    public void OnNameChanged(string name)
    {
        if (IsMine) Send(OnMyName, name);
    }

    public void CallRpcUpdateGameStartData(string data) => Send(RpcUpdateGameStartData, data);
    public void CallRpcUpdateCountdown() => Send(RpcUpdateCountdown);

    /// One's own row keeps the name of the profile.
    [Lan("CmdNameChanged", Variable = 1, By = By.Owner, To = To.All)]
    public void OnMyName(string name)
    {
        playerName = PlayerId.Shorten(name);
        if (!IsMine) playerNameText.Value = playerName;
    }

    [Lan("CmdShowLook", "RpcShowLook", By = By.Owner, To = To.All)]
    public void ShowLook(string look)
    {
        Look = SoldierLook.Read(look);
        LobbyManager.s_Singleton?.lobbyPlayerList.Live()?.ShowLooks();
    }

    [Lan("RpcUpdateGameStartData", By = By.Decider, To = To.All)]
    public void RpcUpdateGameStartData(string data) => LobbyManager.s_Singleton?.OnGameStartDataReceived(data);

    /// Comes for each player of the lobby; the one that counts is this game's own.
    [Lan("RpcUpdateCountdown", By = By.Decider, To = To.All)]
    public void RpcUpdateCountdown()
    {
        if (!IsMine || _isCalledOnce) return;
        _isCalledOnce = true;
        LobbyManager.s_Singleton?.OnGameIsGoingToStart(BringEverybody);
    }

    void TellLook() => Send(ShowLook, $"{SoldierLook.Own(LobbyManager.BodyFor(DataManager.Instance.GetEquippedPlayerCombinationPlayerId()))}");

    /// The host may have left the lobby while the loading screen came.
    void BringEverybody()
    {
        if (!IsDestroyed && Decides) LobbyManager.s_Singleton?.ChangeToGamePlayScene();
    }

    IEnumerator<Wait> UpdatePlayerName()
    {
        yield return Wait.Seconds(SecondsBeforeReady);
        if (!Decides) SendReadyToBegin();
        yield return Wait.Seconds(SecondsBeforeName);
        string name = DataManager.Instance.Gamedata.playerName;
        playerNameText.Value = name;
        OnNameChanged(name);
        TellLook();
    }
}
