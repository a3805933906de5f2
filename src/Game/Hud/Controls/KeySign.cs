namespace Ferrowind;

/// A round sign that teaches a key. Who knows the keys wants to see his gun.
public sealed class KeySign : Component
{
    const int RoundsToLearn = 3;
    const float Known = 0.55f;

    public CanvasGroup look = null!;

    protected override void OnEnable() => look.Alpha = DataManager.Instance.Gamedata.GamesPlayed < RoundsToLearn ? 1 : Known;
}
