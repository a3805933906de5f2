/*
 * Walks through the menus by clicks and Escape and checks which child of Hub.places is active
 * after a crate, a lost line, a local match or a visit to another page. Tests of the menus alone
 * use a Visit. Those with two players use Play.Together, where SeveralGames.Do acts in one game
 * while all.Run and all.RunUntil move time on. Places reads the static Hub, so it is evaluated
 * inside Ask.
 */
namespace Ferrowind.Tests;

/// Where the player is in the menus: one place at a time, however he comes and goes.
public sealed class PlaceTests
{
    static MainMenuManager Hub => MainMenuManager.Instance;

    /// <summary>
    /// Names of the active direct children. Comparing the whole array with a single name proves two
    /// things at once: the right place is on, and no second one is.
    /// </summary>
    static string[] Places =>
        [.. Enumerable.Range(0, Hub.places.Transform.Count)
            .Select(i => Hub.places.Transform[i].Object).Where(place => place.Active).Select(place => place.Name)];

    [Theory]
    [InlineData("UiCrates")]
    [InlineData("UiBattle", nameof(MissionBand), "UiCrates")]
    public void Who_takes_a_gun_from_a_crate_is_where_he_came_from(params string[] way)
    {
        using var visit = Visit.Menu();
        // Just enough for one rented crate, so that the claim below can be paid.
        visit.Ask(() => DataManager.Instance.Gamedata.Cash = DataManager.Instance.rentCratePrice);
        // Goes up to the step before the crates and notes the place there; the last step opens the
        // crates. With "UiCrates" alone no step is taken and the dashboard itself is the place to
        // return to.
        foreach (string step in way.SkipLast(1)) visit.Click(step);
        string[] place = visit.Ask(() => Places);
        visit.Click(way[^1]);
        // The crates make the places transparent. After the gun is equipped, Alpha must be 1 again
        // and the same place active.
        Assert.Equal(0, visit.Ask(() => Hub.places.Alpha));
        // A further page is opened above the crates and closed again, so the claim comes after a
        // detour.
        visit.Click("UiFreeGold");
        visit.Press(Key.Escape);
        visit.Ask(() =>
        {
            Hub.cratePanelScript.OnPressedClaimButton(CrateScript.RentCrate);
            return 0;
        });
        visit.World.Run(3);
        visit.Click("UiEquip");
        Assert.Equal((false, 1), visit.Ask(() => (Pages.Instance.IsAnyOpen, Hub.places.Alpha)));
        Assert.Equal(place, visit.Ask(() => Places));
    }

    /// His line is lost, or somebody else takes over his account.
    [Theory]
    [InlineData("UiWeapons")]
    [InlineData("UiCharacter")]
    [InlineData("UiPlayTogether")]
    [InlineData("UiBattle")]
    [InlineData("UiBattle", nameof(MissionBand), "UiWeapons")]
    [InlineData("UiNews", "UiFreeGold")]
    [InlineData("UiSettings")]
    public void Whatever_he_does_he_can_be_called_back_to_the_dashboard(params string[] way)
    {
        using var visit = Visit.Menu();
        foreach (string step in way) visit.Click(step);
        visit.World.Run(1);
        visit.Ask(() =>
        {
            // Called directly instead of cutting a connection. Ask wants a function with a result,
            // hence the 0 that nobody reads.
            Hub.TrahimamProcess(isNetworkIssue: true);
            return 0;
        });
        visit.World.Run(1);
        Assert.Equal(["MainMenu"], visit.Ask(() => Places));
        Assert.Equal((false, false), visit.Ask(() => (Pages.Instance.IsAnyOpen, Hub.mainMenuHeading.backbuttons.Object.Active)));
        // On the dashboard with nothing open, Escape asks whether to leave. Had a page or place
        // been left behind, Escape would have had that to close first.
        visit.Press(Key.Escape);
        Assert.True(visit.Sees(nameof(ExitPanelPopup)));
    }

    /// As everybody else who comes back: with what he has reached, and ready for the next match.
    [Fact]
    public void Who_comes_back_from_a_local_match_is_welcomed_at_its_entrance()
    {
        using var all = Play.Together(2).Meet().Begin();
        var guest = all.Games[1];
        SeveralGames.Do(guest, () =>
        {
            // Leaves a trace of the match in the grenade limit. It must equal MaxGrenade again at
            // the end, so coming back has to reset it.
            Hub.fragGrenade.UsageLimits += 3;
            guest.Preferences.Set(LevelupgradePopup.OldLevelPreference, 1);
            guest.Preferences.Set(LevelupgradePopup.NewLevelPreference, 2);
            InGamePlayUi.Instance.OnDisconnectButton();
        });
        all.RunUntil(() => guest.Ask(() => Hub.levelUpgradePopup.Object.ActiveInHierarchy), 20);
        Assert.Equal(["Lan"], guest.Ask(() => Places));
        Assert.Equal((UpdateChecker.MaxGrenade, false), guest.Ask(() => (Hub.fragGrenade.UsageLimits, GameModeManager.Instance!.isOfflineCampaignMode)));
    }

    /// The match goes on for a moment behind the loading screen.
    [Theory]
    [InlineData("dies")]
    [InlineData("comes back to life")]
    [InlineData("sees the end of the round")]
    public void What_befalls_somebody_who_has_left_no_longer_shows(string what)
    {
        using var all = Play.Together(2).Meet().Begin();
        var host = all.Host;
        // Only someone dead can come back to life, so this case needs the death before he leaves.
        if (what == "comes back to life") SeveralGames.Do(host, () => GameManager.Instance!.LocalPlayer!.playerHealth.TakeFullDamage());
        all.Run(3);
        SeveralGames.Do(host, () => InGamePlayUi.Instance.OnDisconnectButton());
        // IsInMatch is false from here on, but GameManager.Instance still exists. The event below
        // has to fall into this gap, which is why the wait ends here and not at a clear screen.
        all.RunUntil(() => host.Ask(() => !Hub.IsInMatch), 10);
        SeveralGames.Do(host, () =>
        {
            var match = GameManager.Instance!;
            if (what == "dies") match.LocalPlayer!.playerHealth.TakeFullDamage();
            else if (what == "comes back to life") match.LocalPlayer!.RespawnPlayerReceived();
            else match.RestartGame();
        });
        // Looking earlier would prove little, as the loading screen might still be there and the
        // old match not yet gone.
        all.RunUntil(() => host.Ask(() => GameManager.Instance == null && Visit.IsClear()), 10);
        Assert.Equal((false, false, false), host.Ask(() =>
            (Hub.inGamePlayui.Object.ActiveInHierarchy, Hub.inGamePlayui.respawningUiPanel.Object.ActiveInHierarchy,
                Hub.scoreboardPanel.Object.ActiveInHierarchy)));
    }

    [Fact]
    public void A_gun_is_recommended_again_as_soon_as_there_is_one()
    {
        using var visit = Visit.Menu();
        Assert.True(visit.Sees(nameof(RecommendedGun)));
        var owned = visit.Ask(() => DataManager.Instance.Gamedata.Unlockgun);
        // ToList is needed because owned is changed below. A lazy query would run again after all
        // guns were added, find none missing, and the removal would do nothing.
        var all = visit.Ask(() => WeaponUpgradeDataHolder.Instance.weaponUpgradeDataList.Select(weapon => weapon.weaponId)
            .Where(weapon => !owned.Contains(weapon)).ToList());
        LookAway(() => all.ForEach(weapon => owned.AddOrUpdate(weapon)));
        Assert.False(visit.Sees(nameof(RecommendedGun)));
        LookAway(() => all.ForEach(weapon => owned.Remove(weapon)));
        Assert.True(visit.Sees(nameof(RecommendedGun)));

        // Changes the guns while the news page is open. The recommendation only has to be right
        // once Escape has led back to the dashboard.
        void LookAway(Action meanwhile)
        {
            visit.Click("UiNews");
            using (visit.World.Enter()) meanwhile();
            visit.Press(Key.Escape);
        }
    }
}
