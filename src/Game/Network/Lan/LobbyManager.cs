using Ferrowind;

namespace Prototype.NetworkLobby;

/// Runs matches on the local network: hosts and joins them, and gives everybody the soldier that he has chosen.
public sealed partial class LobbyManager : LanLobby
{
    public const ushort MsgKicked = 48;

    const int Soldiers = 6;
    const float SecondsBeforeJoining = 0.5f, SecondsBeforeStopping = 1;

    const string HostLeft = Constants.SD, LineLost = Constants.slowSpeedDisconnect;

    /// By the codes of OnClientError, from 1.
    static readonly string[] errors = [LineLost, Constants.showInternetDefualt, Constants.roomFull, "matchHasBegun", "otherVersion"];

    static readonly WorldValue<LobbyManager?> instance = new();

    /// Seconds after which the players of a match get their names, even if some are still missing.
    public int timeOutForInitializationMessage = 10;

    public LobbyPlayerList? lobbyPlayerList;
    public MyNetworkDiscovery discovery = null!;
    public LobbyHook lobbyHooks = null!;

    readonly List<SceneObject> playerPrefabs = [];

    /// The soldier that each guest has announced.
    readonly Dictionary<LanConnection, int> playerNaIds = [];

    RoutineHandle pending, startSignal;

    public event Action? startHostEvent;

    /// Told what to do as soon as the loading screen covers the lobby.
    public event Action<Action>? gameIsGoingToStart;
    public event Action<string>? gameStartDataReceived;

    public event Action? clientDisconnected;

    public static LobbyManager? s_Singleton => instance.Value;

    /// What the player is told when he is no longer part of a match.
    public string reasonOfEnd { get; private set; } = HostLeft;

    public bool isInGame => Scenes.ActiveName == PlayScene;

    protected override int? CharacterId => DataManager.Instance.GetEquippedPlayerCombinationPlayerId();

    protected override void OnCreate()
    {
        base.OnCreate();
        instance.Value = this;
    }

    protected override void OnStart()
    {
        base.OnStart();
        for (int id = 1; id <= Soldiers; id++)
        {
            playerPrefabs.Add(PrefabManager.Instance.GetLanPlayerPrefab(id).Object);
            RegisterTemplate(id == 1 ? "PlayerPrefab" : $"PlayerPrefab{id - 1}", playerPrefabs[^1]);
        }
        GamePlayerTemplate = playerPrefabs[0];
        Handle(MsgKicked, host => host.Disconnect());
    }

    /// False when another game on this computer hosts already.
    public bool StartHostRequested()
    {
        ForgetPlans();
        discovery.broadcastData = StartData.Instance.broadcastData.SerializeBroadcastData().Trim();
        discovery.StartBroadcasting();
        if (StartHost()) return true;
        discovery.StopBroadcastOrReceiving();
        return false;
    }

    /// Joins the host at Address.
    public void StartClientRequested()
    {
        ForgetPlans();
        StopHost();
        StopClient();
        discovery.StopBroadcastOrReceiving();
        pending = this.InvokeActionCancelOnDestroy(StartClient, SecondsBeforeJoining);
    }

    public void StopHostRequest() => StopSoon(StopHost);
    public void StopClientRequest() => StopSoon(StopClient);

    public void AddPlayer(LobbyPlayer row, bool isLocalPlayer) => lobbyPlayerList.Live()?.AddPlayer(row, isLocalPlayer, true);

    /// What is already on the air stays as it is: others hear the counts of the moment when the match was opened.
    public void PlayerConnectedOrDisconnected(int totalPlayers)
    {
        if (!discovery.isServer || isInGame) return;
        var settings = StartData.Instance;
        settings.broadcastData.AvailablePlayerCount = settings.gameStartData.noOfPlayers - totalPlayers;
        settings.broadcastData.JoinedPlayerCount = totalPlayers;
    }

    public void OnGameStartDataReceived(string text) => gameStartDataReceived?.Invoke(text);
    public void OnGameIsGoingToStart(Action behindLoadingScreen) => gameIsGoingToStart?.Invoke(behindLoadingScreen);
    public void ChangeToGamePlayScene() => ChangeServerScene(PlayScene);
    public void DestroyLobbyManager() => Object.Destroy();

    protected override void OnHostStarted()
    {
        playerNaIds.Clear();
        base.OnHostStarted();
        startHostEvent?.Invoke();
    }

    protected override void OnAddPlayer(LanConnection from, int? extra)
    {
        if (extra is { } soldier) playerNaIds.TryAdd(from, soldier);
        base.OnAddPlayer(from, extra);
    }

    /// The local network has six soldiers; all others are played by the first.
    public static int BodyFor(int soldier) => soldier is >= 1 and <= Soldiers ? soldier : 1;

    protected override SceneObject? OnCreateGamePlayer(LanConnection connection) => playerPrefabs[BodyFor(playerNaIds.GetValueOrDefault(connection)) - 1];

    protected override void OnSceneLoadedForPlayer(SceneObject lobbyPlayer, SceneObject gamePlayer)
    {
        base.OnSceneLoadedForPlayer(lobbyPlayer, gamePlayer);
        if (TeamManager.Instance is { } teams) gamePlayer.Transform.Position = teams.GetRandomSpawnPoint();
        lobbyHooks.OnLobbyServerSceneLoadedForPlayer(this, lobbyPlayer, gamePlayer);
        ArenaNews.TellAll();
    }

    /// Comes again when the host presses "play" twice; each game follows the first signal only.
    protected override void OnEveryoneReady()
    {
        var players = Slots.OfType<LobbyPlayer>().ToList();
        int ready = players.Count(player => player.ReadyToBegin);
        lobbyHooks.totalReadyplayer += ready;
        if (ready == 0 || ready < players.Count) return;
        players[^1].CallRpcUpdateGameStartData(StartData.Instance.gameStartData.SerializeGameStartData());
        startSignal = Routines.Run(SendStartSignal(players), Life.UntilDestroyed, Object);
    }

    protected override void OnServerSceneChanged(string name)
    {
        base.OnServerSceneChanged(name);
        discovery.StopBroadcastOrReceiving();
    }

    protected override void OnClientSceneChanged()
    {
        base.OnClientSceneChanged();
        if (discovery.isClient) discovery.StopBroadcastOrReceiving();
    }

    protected override void OnClientDisconnected()
    {
        base.OnClientDisconnected();
        Report(HostLeft);
    }

    protected override void OnClientError(int code)
    {
        base.OnClientError(code);
        Report(errors.ElementAtOrDefault(code - 1) ?? LineLost);
    }

    void Report(string reason)
    {
        reasonOfEnd = reason;
        clientDisconnected?.Invoke();
    }

    static IEnumerator<Wait> SendStartSignal(List<LobbyPlayer> players)
    {
        foreach (var player in players)
        {
            player.Live()?.CallRpcUpdateCountdown();
            yield return Wait.Frames(1);
        }
    }

    void StopSoon(Action stop)
    {
        ForgetPlans();
        pending = this.InvokeActionCancelOnDestroy(stop, SecondsBeforeStopping);
    }

    /// A stop that waits must not end the match that was opened meanwhile.
    void ForgetPlans()
    {
        Routines.Stop(pending);
        Routines.Stop(startSignal);
    }
}
