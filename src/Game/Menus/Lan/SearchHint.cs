namespace Ferrowind;

/// Says that games are being looked for, and what to do when none has been heard by then.
public sealed class SearchHint : Component
{
    /// Listening begins after a second, and hosts call once a second.
    const float SecondsToHear = 4;

    public LocalizedText words = null!;

    protected override void OnEnable()
    {
        words.Term = "UiSearchingGamesAim";
        RunHere(TellOfNobody());
    }

    IEnumerator<Wait> TellOfNobody()
    {
        yield return Wait.Seconds(SecondsToHear);
        words.Term = "UiNoGamesNearby";
    }
}
