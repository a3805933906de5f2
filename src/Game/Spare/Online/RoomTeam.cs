using System.Globalization;

namespace Ferrowind;

/// A team by what the players of the room tell of themselves.
public abstract class RoomTeam(string name) : ITeam
{
    const string Team = "team", Points = "score";

    public string Teamname { get; set; } = name;
    public List<RoomPlayer> TeamPlayer { get; set; } = [];
    public int Score { get; set; }

    public void SetTeamPlayer()
    {
        var members = NetworkManager.Instance.GetPlayerList().Where(player => player.Values.GetValueOrDefault(Team) is string team && team == Teamname);
        TeamPlayer.AddRange(members.Except(TeamPlayer).ToList());
    }

    /// Adds what the players have now to what was counted before.
    public int GetTeamScore() => Score += TeamPlayer.Sum(player =>
        int.TryParse(Convert.ToString(player.Values.GetValueOrDefault(Points), CultureInfo.InvariantCulture), CultureInfo.InvariantCulture, out int points)
            ? points : 0);
}
