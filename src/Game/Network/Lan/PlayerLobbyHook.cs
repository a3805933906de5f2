using Prototype.NetworkLobby;

namespace Ferrowind;

/// Gives the players of a match the names that they had in the lobby, once all have come or have been waited for.
public sealed class PlayerLobbyHook : LobbyHook
{
    const float SecondsBeforeNames = 2;
    const string Nameless = "Player";

    /// In order of arrival.
    readonly List<(PlayerId Id, string Name)> players = [];

    /// A pass has begun in this match: who comes later needs another one.
    bool _initializationCalled;

    RoutineHandle timeOut, naming;

    protected override void OnCreate() => Scenes.Loaded += SceneLoaded;
    protected override void OnDestroy() => Scenes.Loaded -= SceneLoaded;

    public override void OnLobbyServerSceneLoadedForPlayer(LobbyManager manager, SceneObject lobbyPlayer, SceneObject gamePlayer)
    {
        if (lobbyPlayer.Live()?.Get<LobbyPlayer>() is not { } known || gamePlayer.Get<PlayerManager>() is not { } player) return;
        if (players.Count == 0) timeOut = this.InvokeActionCancelOnDestroy(CallInitialization, manager.timeOutForInitializationMessage);
        // Without any name he would wait behind his loading screen for ever.
        players.Add((player.playerId, known.playerName == "" ? Nameless : known.playerName));
        if (players.Count == totalReadyplayer || _initializationCalled) CallInitialization();
    }

    /// A pass that runs takes also those who come meanwhile.
    void CallInitialization()
    {
        _initializationCalled = true;
        Routines.Stop(timeOut);
        if (!Routines.IsRunning(naming)) naming = Routines.Run(GiveNames(), Life.UntilDestroyed, Object);
    }

    IEnumerator<Wait> GiveNames()
    {
        yield return Wait.Seconds(SecondsBeforeNames);
        for (int i = 0; i < players.Count; i++)
        {
            var (id, name) = players[i];
            if (id == null) continue;
            id.PlayerName = name;
            yield return Wait.Frames(1);
        }
    }

    void SceneLoaded(string scene)
    {
        if (scene != Constants.LobbySceneName) return;
        Routines.Stop(timeOut);
        Routines.Stop(naming);
        players.Clear();
        totalReadyplayer = 0;
        _initializationCalled = false;
    }
}
