namespace Ferrowind.Tests.Content;

public sealed class TipRules
{
    /// Whoever tunes one of these finds its text here.
    [Fact]
    public void Tips_and_buttons_tell_the_numbers_by_which_the_game_is_played()
    {
        using var player = new Player();
        using var found = new Findings();
        var (terms, rules) = (Row.File("texts.en")["terms"], player.Store);
        const float Metre = 2;
        foreach (var (term, number) in new (string, float)[]
        {
            ("LPT0", UpdateChecker.HeadShotDamageMultiPlier), ("LPT1", UpdateChecker.ShieldTimer), ("LPT3", UpdateChecker.MaxGrenade),
            ("LPT9", rules.timeForWeaponPickup), ("LPT10", rules.longShotDistance / Metre), ("UiRentFor", rules.rentGunTimeInMinutes),
            ("UiGunCrateHint", rules.rentCrateTimeInMinute), ("UiSkip", rules.watchVideoToSkipMinute), ("Not4", rules.propackActivationMinutes),
        })
        {
            string text = terms[term].Text.Replace("ten", "10");
            found.Expect(text.Split(' ').Contains($"{number}"), $"{term} tells another number than {number}: {text}");
        }
    }
}
