namespace Ferrowind;

/// What the player has done so far.
public sealed class MainMenuScore : Component
{
    public Text kills = null!, headShots = null!, roundPlayed = null!, wins = null!;

    protected override void OnEnable()
    {
        var profile = DataManager.Instance.Gamedata;
        kills.Value = $"{profile.Kills}";
        headShots.Value = $"{profile.HeadShots}";
        roundPlayed.Value = $"{profile.GamesPlayed}";
        wins.Value = $"{profile.Victories}";
    }
}
