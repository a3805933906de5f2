namespace Ferrowind;

/// What the player has done so far, counted up each time it shows.
public sealed class MainMenuScore : Component
{
    const float Seconds = 0.7f;

    public Text kills = null!, headShots = null!, roundPlayed = null!, wins = null!;

    protected override void OnEnable()
    {
        Tweens.CancelAll(Object);
        var profile = DataManager.Instance.Gamedata;
        Count(kills, profile.Kills);
        Count(headShots, profile.HeadShots);
        Count(roundPlayed, profile.GamesPlayed);
        Count(wins, profile.Victories);
    }

    void Count(Text text, int number) => Tweens.Value(Object, 0, number, Seconds, now => text.Value = $"{(int)now}").Ease(Ease.CubicOut);
}
