namespace Ferrowind;

/// One of the two teams of a map.
public sealed class Team(int teamId, int enemyTeamId)
{
    public int TeamId { get; } = teamId;
    public int[] EnemyTeamIds { get; } = [enemyTeamId];
    public List<PlayerManager> PlayerList { get; } = [];
    public SpawnPoints spawnPoints { get; } = new();

    /// The local player has joined this team.
    public bool aalocalPlayerNiRoomChe { get; private set; }

    /// The kills of its members in this round.
    public int TeamCards { get; set; }

    public int NoOfPlayers => PlayerList.Count;
    public int TeamScore => PlayerList.Sum(player => player.playerMissionProgress.NoOfKills);

    /// Is he in this team?
    public bool ShuPlayerAATeamMaChe(PlayerManager player) => PlayerList.Contains(player);

    public void RegisterPlayer(PlayerManager player)
    {
        if (ShuPlayerAATeamMaChe(player)) return;
        PlayerList.Add(player);
        if (player.playerId.IsLocalPlayer())
        {
            aalocalPlayerNiRoomChe = true;
            foreach (var member in PlayerList) member.HuLocalPlayerNiRoomMaChu();
        }
        else if (aalocalPlayerNiRoomChe) player.HuLocalPlayerNiRoomMaChu();
        player.playerId.TeamId = TeamId;
        player.targetScript.Live()?.OnTeamAssigned(TeamId, EnemyTeamIds);
    }

    public void UnRegisterPlayer(PlayerManager player) => PlayerList.Remove(player);
}
