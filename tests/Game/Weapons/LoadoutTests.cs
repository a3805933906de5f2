namespace Ferrowind.Tests;

public sealed class LoadoutTests
{
    const int Rookie = 0, Longstride = 1, Buzzbox = 3, Pistol = 22, Knife = 31, Shield = 40;
    const float UntilInHand = 0.65f;

    static GameData Profile => DataManager.Instance.Gamedata;
    static WeaponManager Weapons => MatchRun.Me.weaponManager;
    static GunSelectScripts Shop => MainMenuManager.Instance.gunSelectScript;

    /// They come back to life with the same level.
    [Fact]
    public void Bought_upgrades_never_arm_the_enemies()
    {
        using var match = Play.Match(minutes: 5).InPeace().Begin();
        match.Do(() =>
        {
            foreach (int gun in DataManager.Instance.aiNeApvaniGuns) Profile.upgradeLevel.AddOrUpdate(gun, 3);
            foreach (var bot in Bots()) bot.weaponManager.OnPlayerSpawned();
            Weapons.OnPlayerSpawned();
            Assert.All(Bots(), bot => Assert.Equal(0, bot.weaponManager.currentWeapon!.UpgradeLevel));
            Assert.Equal(3, Weapons.currentWeapon!.UpgradeLevel);
        });

        static IEnumerable<PlayerManager> Bots() => MatchRun.Manager.playerList.Values.Where(player => player.IsAI);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_gun_chosen_while_dead_is_in_hand_in_the_next_life(bool inNextRound)
    {
        using var match = Play.Match(minutes: 5).InPeace().Begin();
        match.Run(3);
        match.Do(() => MatchRun.Me.playerHealth.TakeDamage(new() { damage = 100000 }));
        match.RunUntil(() => !MatchRun.Me.IsAlive(), 2);
        match.Do(() => Shop.Equip(Buzzbox));
        if (inNextRound) match.Do(() => MatchRun.Manager.RestartGame());
        match.RunUntil(() => MatchRun.Me.IsAlive(), 40);
        match.Run(3);
        Assert.Equal(Buzzbox, match.Ask(() => Weapons.currentWeaponId));
    }

    /// He begins with what he died with, and may have found it. Who lived begins with his own guns.
    [Theory]
    [InlineData(Pistol, true)]
    [InlineData(Knife, true)]
    [InlineData(Longstride, true)]
    [InlineData(Shield, true)]
    [InlineData(Shield, false)]
    public void A_new_round_has_all_keys_and_true_rounds_whatever_was_in_hand(int held, bool dies)
    {
        using var match = Play.Armed(Rookie, Pistol);
        match.Do(() => Weapons.PickUpCrateGun(held));
        match.Do(() => Weapons.OnWeaponRequested(held));
        match.Run(4);
        if (dies) match.Do(() => MatchRun.Me.playerHealth.TakeFullDamage());
        match.Run(1);
        match.Do(() => MatchRun.Manager.RestartGame());
        match.RunUntil(() => !MatchRun.Manager.isRoundClosed, limit: 40);
        match.Run(1);
        Assert.Equal(dies ? held : Rookie, match.Ask(() => Weapons.currentWeaponId));
        CheckRounds();
        Press(Key.Digit1);
        Assert.Equal(held == Longstride ? Longstride : Rookie, match.Ask(() => Weapons.currentWeaponId));
        Press(Key.Digit2);
        Assert.Equal(dies && held == Shield ? Shield : Pistol, match.Ask(() => Weapons.currentWeaponId));
        CheckRounds();

        void Press(Key key)
        {
            match.World.Input.Script.Tap(key);
            match.Run(UntilInHand);
        }

        void CheckRounds() => match.Do(() =>
        {
            var hud = InGamePlayUi.Instance;
            Assert.Equal([Rounds(0), Rounds(1)], [hud.gunStatus.primaryGunAmmoText.Value, hud.gunStatus.secondaryGunAmmoText.Value]);

            string Rounds(int slot) => UpdateCurrentGunAmmoTextInUI.Rounds(Weapons.weapons[hud.GunIn(slot)]);
        });
    }

    [Fact]
    public void A_rent_that_ends_in_a_match_brings_the_former_gun_back_into_the_hand()
    {
        using var match = Play.Match(minutes: 15).InPeace().Begin();
        match.Do(() =>
        {
            Profile.Cash = 80;
            Assert.True(GunTrade.TryRent(Longstride));
            Weapons.OnPlayerSpawned();
        });
        match.RunUntil(() => Weapons.currentWeaponId == Longstride, 5);
        match.Do(() => TimerConnection.Instance.UnlockItem(Longstride, InternetTime.CurrentUtcTime));
        match.RunUntil(() => MainMenuManager.Instance.inGamePlayui.gunRenttimeOver.Active, 2);
        match.RunUntil(() => Weapons.currentWeaponId == Rookie, 5);
        Assert.False(match.Ask(() => GunTrade.Owns(Longstride) || Weapons.IsGunUnlockedInMission(Longstride)));
    }

    [Fact]
    public void An_upgrade_that_arrives_in_a_match_is_in_the_gun_at_once()
    {
        using var match = Play.Match(minutes: 5).InPeace().Begin();
        match.Do(() => TimerUpgrader.Instance.UnlockItem(Rookie, InternetTime.CurrentUtcTime));
        match.RunUntil(() => Weapons.currentWeapon!.UpgradeLevel == 0, 2);
    }

    [Fact]
    public void Returning_to_life_closes_the_shop()
    {
        using var match = Play.Match(minutes: 5).InPeace().Begin();
        match.Run(3);
        match.Do(() => MatchRun.Me.playerHealth.TakeDamage(new() { damage = 100000 }));
        match.RunUntil(() => MainMenuManager.Instance.inGameRespawn.Object.ActiveInHierarchy, 5);
        match.Do(() => MainMenuManager.Instance.inGameRespawn.OnInAppPurchaseButtonPressed());
        match.RunUntil(() => MatchRun.Me.IsAlive(), 25);
        Assert.False(match.Ask(() => MainMenuManager.Instance.inAppPurchaseUiPanel.Object.Active || MainMenuManager.Instance.Object.Active));
        Assert.False(match.World.Input.CursorFree);
    }
}
