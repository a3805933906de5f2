namespace Ferrowind;

/// The two teams of a map: who plays in which, where they start, and who has won.
public sealed partial class TeamManager : Component
{
    const int TeamOne = 1, TeamTwo = 2;

    static readonly WorldValue<TeamManager?> instance = new();

    /// Parents of the teams' places.
    public Transform? teamOneSpawnPoints, teamTwoSpawnPoints;

    readonly Lock obj = new();

    /// Told those of the local player's team, and of the others.
    public event Action<int, int>? cardsChanged;

    public static TeamManager? Instance => instance.Value;

    public Team teamOne { get; } = new(TeamOne, TeamTwo);
    public Team teamTwo { get; } = new(TeamTwo, TeamOne);

    protected override void OnCreate()
    {
        if (instance.Value != null) return;
        instance.Value = this;
        teamOne.spawnPoints.Read(teamOneSpawnPoints);
        teamTwo.spawnPoints.Read(teamTwoSpawnPoints);
        teamOne.scored += UpdateTeamCardsInUi;
        teamTwo.scored += UpdateTeamCardsInUi;
        ResetTeamCards();
    }

    /// Somewhere in the map, a little more often on the side of team two.
    public Vector3 GetRandomSpawnPoint()
    {
        var points = (World.Random.Range(0, 11) < 6 ? teamTwo : teamOne).spawnPoints;
        return points[points.Draw()];
    }

    public int GetNextSpawnPointIndexOfTeam(int teamId) => GetTeam(teamId)?.spawnPoints.Next() ?? 0;
    public Vector3 GetSpawnPositionAt(int teamId, int positionIndex) => (teamId == TeamTwo ? teamTwo : teamOne).spawnPoints[positionIndex];

    /// A player whose team isn't known yet comes back among team one.
    public int GetNextSpawnPositionOnRespawn(int teamId, PlayerManager player) =>
        (GetTeam(teamId) ?? teamOne).spawnPoints.NextAwayFrom(GameManager.Instance?.playerList.Values ?? Enumerable.Empty<PlayerManager>());

    public Team? GetTeam(int teamId) => teamId switch { TeamOne => teamOne, TeamTwo => teamTwo, _ => null };

    /// All get the same team and are its enemies, so that everybody hunts everybody.
    public void PlayerJoinedDeathMatch(PlayerManager player)
    {
        lock (obj)
        {
            if (player == null) return;
            player.playerId.TeamId = TeamOne;
            player.targetScript.Live()?.OnTeamAssigned(TeamOne, [TeamOne]);
        }
    }

    public void PlayerJoinedTeamDeathMatch(PlayerManager player)
    {
        lock (obj)
        {
            if (player == null) return;
            if (player.playerId.TeamId != 0) player.playerId.TeamId = player.playerId.TeamId;
            else DecideTeam(player);
        }
    }

    /// The smaller team; with equal numbers chance decides.
    public void DecideTeam(PlayerManager player)
    {
        int more = teamOne.NoOfPlayers.CompareTo(teamTwo.NoOfPlayers);
        if (more == 0) more = World.Random.Range(1, 3) == TeamOne ? -1 : 1;
        (more < 0 ? teamOne : teamTwo).RegisterPlayer(player);
    }

    /// The last word counts: while the lead changes, two games may choose a team for the same player.
    public void PlayerJoinedTeam(int teamId, PlayerManager player)
    {
        lock (obj)
        {
            if (player == null || GetTeam(teamId) is not { } team) return;
            (team == teamOne ? teamTwo : teamOne).HandOver(player);
            team.RegisterPlayer(player);
        }
    }

    public void PlayerLeft(PlayerManager player)
    {
        if (player != null) GetTeam(player.playerId.TeamId)?.UnRegisterPlayer(player);
    }

    public void ResetTeamCards()
    {
        teamOne.BeginRound();
        teamTwo.BeginRound();
        UpdateTeamCardsInUi();
    }

    /// A round that is over concerns nobody who comes now.
    public void SendAllTeamCards()
    {
        if (GameManager.Instance is not { isRoundClosed: false } match) return;
        match.SendTeamCards(TeamOne, teamOne.TeamCards);
        match.SendTeamCards(TeamTwo, teamTwo.TeamCards);
    }

    public void ReceivedTeamCards(int teamId, int remainingCards)
    {
        GetTeam(teamId)?.HearCards(remainingCards);
        UpdateTeamCardsInUi();
    }

    public void UpdateTeamCardsInUi()
    {
        if (OwnTeam is { } own) cardsChanged?.Invoke(own.TeamCards, (own == teamOne ? teamTwo : teamOne).TeamCards);
    }

    Team? OwnTeam => teamOne.aalocalPlayerNiRoomChe ? teamOne : teamTwo.aalocalPlayerNiRoomChe ? teamTwo : null;

    /// What the display shows decides. A tie goes to team one.
    Team Winner => teamOne.TeamCards < teamTwo.TeamCards ? teamTwo : teamOne;
    Team Loser => Winner == teamOne ? teamTwo : teamOne;

    // Whether one's own team has won, and the ids of the winning and of the losing one
    public bool ShuMariTeamJitiGai() => Winner.aalocalPlayerNiRoomChe;
    public int JiteliTeamNuIdApo() => Winner.TeamId;
    public int HareliTeamNuIdApo() => Loser.TeamId;

    /// Is he in the local player's team?
    public bool ShuPlayerLocalPlayerNiRoomMaChe(PlayerManager player) => OwnTeam?.ShuPlayerAATeamMaChe(player) ?? false;
}
