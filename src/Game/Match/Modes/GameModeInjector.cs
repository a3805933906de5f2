namespace Ferrowind;

/// Gives every map the rules of all modes, and installs those of the chosen one.
public sealed class GameModeInjector : Component
{
    readonly Dictionary<GameMode, IGameMode> _gameModeBehaviourDictionary = [];

    bool _isRegistered;

    /// New ones, which nobody plays by yet. Some modes have none.
    public static GameModeCommonBehaviour? RulesOf(GameMode mode) => mode switch
    {
        GameMode.DeathMatch => new DeathMatchBehaviour(),
        GameMode.TeamdeathMatch => new TeamDeathMatchBehaviour(),
        GameMode.HardcoreMode => new HardcoreModeBehaviour(),
        GameMode.SurvivalMatch or GameMode.None => new SurvivalMatchBehaviour(),
        _ => null,
    };

    protected override void OnStart() => RunHere(Install());

    protected override void OnDestroy()
    {
        if (_isRegistered) UnRegisterMethods();
        if (GameModeManager.Instance is { } modes) modes.gameModeChanged -= SetGameModeBehaviour;
    }

    IEnumerator<Wait> Install()
    {
        yield return Wait.EndOfFrame;
        yield return Wait.EndOfFrame;
        foreach (var mode in Enum.GetValues<GameMode>())
            if (RulesOf(mode) is { } rules) _gameModeBehaviourDictionary[mode] = rules;
        RegisterMethods();
        InjectDependentVariables();
        _isRegistered = true;
        if (GameModeManager.Instance is not { } modes) yield break;
        modes.gameModeChanged += SetGameModeBehaviour;
        SetGameModeBehaviour(modes.GameMode);
    }

    /// A mode without rules of its own keeps those that are installed.
    public void SetGameModeBehaviour(GameMode gameMode)
    {
        if (_gameModeBehaviourDictionary.TryGetValue(gameMode, out var behaviour)) GameModeManager.Instance?.InitializeGameModeBehaviour(behaviour);
    }

    public void RegisterMethods()
    {
        foreach (var behaviour in _gameModeBehaviourDictionary.Values) StartData.Instance.gameStartData.roundTimeChangedAction += behaviour.OnRoundTimeChanged;
    }

    public void UnRegisterMethods()
    {
        if (StartData.Instance.Live() is not { } holder) return;
        foreach (var behaviour in _gameModeBehaviourDictionary.Values) holder.gameStartData.roundTimeChangedAction -= behaviour.OnRoundTimeChanged;
    }

    public void InjectDependentVariables()
    {
        foreach (var behaviour in _gameModeBehaviourDictionary.Values)
            (behaviour.RoundTime, behaviour.roundTimeEndCommand) = (StartData.Instance.gameStartData.roundTime, new RoundTimeEndCommand());
    }
}
