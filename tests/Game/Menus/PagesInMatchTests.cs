/*
 * Plays five-minute matches and opens reward, shop, options and level-up pages over them, then
 * checks which page is left, what was paid and whether the mouse is free again. A step acts on the
 * game through Do or World.Enter, lets game time pass with Run or RunUntil, and reads the result
 * with Ask. Hub is one static instance, so it is touched only inside such a call.
 */
namespace Ferrowind.Tests;

/// What the player has opened during a match.
public sealed class PagesInMatchTests
{
    static MainMenuManager Hub => MainMenuManager.Instance;

    [Fact]
    public void Who_lives_again_sees_the_match_and_has_what_he_was_given()
    {
        using var match = Play.Match(minutes: 5).InPeace().Begin();
        match.Run(8);
        // Counts calls of the reward's callback. Nobody presses the popup's button, so the 1
        // expected after the respawn means that the return to life closed the popup and paid
        // exactly once.
        int given = 0;
        Die();
        match.Do(() =>
        {
            Hub.inGameRespawn.OnInAppPurchaseButtonPressed();
            Hub.rewardPopup.OpenDailyBonusPopup("UiProPack", Constants.Propack, () => given++, "CLOSE");
            Shortage.Tell(new(Cash: 1000000));
        });
        match.Run(0.5f);
        Return();
        Assert.Equal((false, 1), match.Ask(() => (Pages.Instance.IsAnyOpen, given)));

        Die();
        match.Do(() => Hub.mainMenuHeading.OnSettingButtonPressed());
        match.Run(0.5f);
        Return();
        Assert.True(match.Ask(() => Hub.mainMenuHeading.settingsPanel.Object.ActiveInHierarchy)); // he is still busy with them
        Press(Key.Escape);
        Assert.True(match.Ask(() => !Pages.Instance.IsAnyOpen && Hub.inGamePlayui.Object.ActiveInHierarchy && !match.World.Input.CursorFree));

        void Die()
        {
            match.Do(() => MatchRun.Me.playerHealth.TakeFullDamage());
            match.Run(2);
        }

        // Being alive is not enough: the respawn page must be gone as well, or the next check
        // could still find it open.
        void Return() => match.RunUntil(() => MatchRun.Me.IsAlive() && !Hub.inGameRespawn.Object.ActiveInHierarchy, 30);

        void Press(Key key)
        {
            match.World.Input.Script.Tap(key);
            match.Run(0.5f);
        }
    }

    /// The popup of the next one waits for the menu.
    [Fact]
    public void A_match_that_begins_pays_for_what_was_being_celebrated()
    {
        using var visit = Visit.Menu();
        using (visit.World.Enter())
        {
            // Old level 1 and new level 2 give CheckLevelUpgrader something to celebrate. The
            // rating popup is queued behind it and must still be in the queue once the match has
            // begun.
            visit.World.Preferences.Set(LevelupgradePopup.OldLevelPreference, 1);
            visit.World.Preferences.Set(LevelupgradePopup.NewLevelPreference, 2);
            Hub.mainMenuHeading.CheckLevelUpgrader();
            Hub.popupSequencers.Queue(nameof(RateUsPopup));
            Hub.popupSequencers.OpenPopupInSequence();
        }
        visit.World.Run(1);
        // Read while the popup still shows, so a later rise can only come from its being cut
        // short.
        int before = visit.Profile.Cash;
        Assert.True(visit.Sees(nameof(LevelupgradePopup)));
        using (visit.World.Enter()) Hub.EnableMainUiObjects(false);
        visit.World.Run(2);
        Assert.Equal((true, false), visit.Ask(() => (DataManager.Instance.Gamedata.Cash > before, Pages.Instance.IsAnyOpen)));
        Assert.Contains(nameof(RateUsPopup), visit.Ask(() => Hub.popupSequencers.popups));
    }

    [Fact]
    public void A_card_that_ends_in_the_match_pays_and_takes_nobodys_mouse()
    {
        using var match = Play.Match(minutes: 5).InPeace().Begin();
        match.Run(8);
        int before = match.Ask(() => DataManager.Instance.Gamedata.Cash);
        match.Do(() => Hub.OnFreeCashButtonClicked());
        match.Run(8);
        // The sum must match exactly, so a reward paid twice fails as surely as one not paid.
        Assert.Equal((true, false),
            match.Ask(() => (DataManager.Instance.Gamedata.Cash == before + DataManager.Instance.watchVideoCash, match.World.Input.CursorFree)));
    }

    [Fact]
    public void Escape_puts_the_guns_away_before_it_opens_the_options()
    {
        using var match = Play.Match(minutes: 5).InPeace().Begin();
        match.Run(8);
        // The pairs stand for guns shop and options. Y opens the shop, the first Escape only
        // closes it, the second opens the options and the third closes them.
        Assert.Equal((true, false), Press(Key.Y));
        Assert.Equal((false, false), Press(Key.Escape));
        Assert.Equal((false, true), Press(Key.Escape));
        Assert.Equal((false, false), Press(Key.Escape));

        (bool, bool) Press(Key key)
        {
            match.World.Input.Script.Tap(key);
            match.Run(0.6f);
            return match.Ask(() => (Hub.inGamePlayui.gunsStoreBG.Enabled, Hub.optionMenuPanel.Object.ActiveInHierarchy));
        }
    }
}
