namespace Ferrowind;

/// Where players start and come back.
public sealed partial class GameManager
{
    const float SecondsBeforePlacing = 1;
    const string PlacesWithoutMaze = "SpawnPoints";

    readonly SpawnPoints spawnPoints = new();

    bool _startPositionReceivedForLocalPlayer;

    public Vector3 GetSpawnPositionAt(int index, PlayerManager player) =>
        IsTeamMatch && TeamManager.Instance is { } teams ? teams.GetSpawnPositionAt(player.playerId.TeamId, index) : spawnPoints[index];

    public int GetNextSpawnPositionIndexFor(PlayerManager player) =>
        IsTeamMatch && TeamManager.Instance is { } teams ? teams.GetNextSpawnPointIndexOfTeam(player.playerId.TeamId) : spawnPoints.Next();

    public int GetNextSpawnPositionOnRespawn(PlayerManager player) =>
        IsTeamMatch && TeamManager.Instance is { } teams ? teams.GetNextSpawnPositionOnRespawn(player.playerId.TeamId, player) : spawnPoints.NextAwayFrom(players.Values);

    public void ResetAllPlayersPositionReceived()
    {
        spawnPoints.Forget();
        foreach (var player in players.Values) RpcSetPlayersPosition(player.playerId.Id, GetNextSpawnPositionIndexFor(player));
    }

    /// A place that this map lacks is ignored, as is an unknown player.
    public void RpcSetPlayersPositionReceived(int id, int positionIndex)
    {
        if (GetPlayerOfId(id) is not { } player || positionIndex < 0 || !IsTeamMatch && positionIndex >= spawnPoints.Count) return;
        if (player.playerId.IsLocalPlayer()) _startPositionReceivedForLocalPlayer = true;
        player.ResetPlayerPosition(positionIndex);
    }

    void InitializeMazeData()
    {
        if (maze == null) return;
        MazeManager.Instance?.SetCurrentMaze(maze);
        spawnPoints.Read(maze.spawnPointsParent ?? Scenes.Find(PlacesWithoutMaze)?.Transform);
    }

    void Place(PlayerManager player)
    {
        if (player == null) return;
        if (IsTeamMatch) GameModeManager.Instance?.PlayerJoined(player);
        if (!isInTutorialScene) RpcSetPlayersPosition(player.playerId.Id, GetNextSpawnPositionIndexFor(player));
    }
}
