namespace Ferrowind.Tests;

public sealed class AmmunitionTests
{
    /// The first gun holds 30 rounds.
    [Theory]
    [InlineData(0, 50, 30, 20)]
    [InlineData(-1, 50, 30, 20)]
    [InlineData(5, 100, 30, 75)]
    [InlineData(0, 12, 12, 0)]
    [InlineData(-5, -5, 0, 0)]
    public void Loaded_rounds_go_back_before_the_clip_is_filled(int loaded, int others, int clip, int reserve)
    {
        using var player = new Player();
        var weapon = new SceneObject("Gun").Add<WeaponCommonProperties>(w => w.plan = new() { weaponId = 0 });
        weapon.LoadWeaponUpgradeData(-1);
        weapon.UpdateAmmoCountFromRemote(loaded, others);
        Assert.Equal((clip, reserve), (weapon.CurrentAmmo, weapon.TotalAmmo));
    }

    [Fact]
    public void What_is_unlocked_is_still_so_after_the_next_start()
    {
        using var player = new Player();
        WeaponData.Instance.SetWeaponLockState("Rookie", true);
        Assert.True(new WeaponData().IsWeaponUnlocked("Rookie"));
        Assert.False(new WeaponData().IsWeaponUnlocked("Longstride"));
    }

    [Fact]
    public void A_gun_is_upgraded_level_by_level_up_to_the_last_and_back()
    {
        using var player = new Player();
        var gun = new GunWeaponUpgrader(0);
        gun.LoadDataFromDisk();
        gun.LoadData();
        Assert.Equal(gun.defaultParameters, gun.GetCurrentLevelUpgradeParameters());
        Assert.Equal(gun.ammoParameters.defaultAmmo, gun.ammo);
        for (int level = 0; level < gun.weaponUpgardes.Count; level++) Assert.Equal(gun.weaponUpgardes[level], gun.GotoNextUpgrade());
        Assert.Equal(gun.weaponUpgardes[^1], gun.GotoNextUpgrade());
        gun.ReverseGunUpgrade();
        Assert.Equal(gun.weaponUpgardes.Count - 2, player.Data.upgradeLevel[0]);
    }
}
