namespace Ferrowind;

/// Holds the mode of the coming or running match, and answers all questions about its rules.
public sealed partial class GameModeManager : Component
{
    static readonly WorldValue<GameModeManager?> instance = new();

    GameMode gameMode = GameMode.None;

    public static GameModeManager? Instance => instance.Value;

    public event Action<GameMode>? gameModeChanged;

    public GameModeBehaviourContext gameModeBehaviourContext { get; } = new();

    /// The player plays alone against bots.
    public bool isOfflineCampaignMode { get; private set; } = true;

    /// Those of the chosen mode, for whoever asks before a match has installed its own.
    public GameModeCommonBehaviour? ChosenRules { get; private set; }

    public bool HasTeams => ChosenRules is { HasTeams: true };
    public float RewardMultiplier => ChosenRules?.RewardMultiplier ?? 1;

    public GameMode GameMode { get => gameMode; set => SetGameMode(value); }

    protected override void OnCreate() => instance.Value ??= this;

    /// Told again also when the mode is the same: each map installs its rules anew.
    public void SetGameMode(GameMode gameMode)
    {
        (this.gameMode, ChosenRules) = (gameMode, GameModeInjector.RulesOf(gameMode));
        gameModeChanged?.Invoke(gameMode);
    }

    public void SetGameMode(string gameModeName) => SetGameMode(GetGameModeBy(gameModeName));

    /// Only the exact word counts; every other text is None.
    public static GameMode GetGameModeBy(string gameModeName) =>
        Enum.GetNames<GameMode>().Contains(gameModeName) ? Enum.Parse<GameMode>(gameModeName) : GameMode.None;

    public void UsingNetwork(bool connected) => isOfflineCampaignMode = !connected;

    public void RegisterGameModeInitializationCallback(Action callback, bool register)
    {
        if (register) gameModeBehaviourContext.gameModeInitialized += callback;
        else gameModeBehaviourContext.gameModeInitialized -= callback;
    }

    public void InitializeGameModeBehaviour(IGameMode gameModeBehaviour) => gameModeBehaviourContext.SetGameModeBehaviour(gameModeBehaviour);

    /// Lets the installed mode drive these and nothing else.
    public void AssignMethods(Action<float, Action?> startRoundTimeAction, Action<Action, bool> localPlayerDiedAction)
    {
        if (gameModeBehaviourContext.gameModeBehaviour is not { } mode) return;
        (mode.LocalPlayerDied, mode.StartingRoundTime) = (localPlayerDiedAction, startRoundTimeAction);
    }

    public void StartRoundTimer() => gameModeBehaviourContext.StartRoundTime();
    public void StartRoundTimer(int seconds) => gameModeBehaviourContext.StartRoundTime(seconds);
    public void OnLocalPlayerDied() => gameModeBehaviourContext.OnLocalPlayerDiedInGame();
    public void PlayerJoined(PlayerManager player) => gameModeBehaviourContext.PlayerJoined(player);
    public void PlayerJoinedTeam(int teamId, PlayerManager player) => gameModeBehaviourContext.PlayerJoinedTeam(teamId, player);
    public void PlayerLeft(PlayerManager player) => gameModeBehaviourContext.PlayerLeft(player);
    public float GetApplicableDamage(float damageValue) => gameModeBehaviourContext.GetApplicableDamage(damageValue);
    public bool CanPlayerOpenGate() => gameModeBehaviourContext.CanOpenGate();
    public bool IsRespawnable() => gameModeBehaviourContext.IsRespawnable();
    public bool CanFire(int myTeamId, int otherPlayerTeamId) => gameModeBehaviourContext.CanFire(myTeamId, otherPlayerTeamId);
}
