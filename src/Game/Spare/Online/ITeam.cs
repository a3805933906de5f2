namespace Ferrowind;

/// Players of a room who fight together.
public interface ITeam
{
    string Teamname { get; set; }
    List<RoomPlayer> TeamPlayer { get; set; }
    int Score { get; set; }

    void SetTeamPlayer();
    int GetTeamScore();
}
