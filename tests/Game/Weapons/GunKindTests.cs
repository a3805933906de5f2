namespace Ferrowind.Tests;

public sealed class GunKindTests
{
    const int Reserve = 500;

    /// Each kind of gun, in both views: it fires, and an empty clip is filled again.
    [Theory]
    [InlineData(16), InlineData(12), InlineData(2), InlineData(18), InlineData(25), InlineData(26), InlineData(27), InlineData(21)]
    public void Every_kind_of_gun_fires_and_loads(int gun)
    {
        using var match = new Match();
        match.World.Run(7);
        match.Do(() => GameManager.Instance!.AutoFireOn = false);
        match.Do(() => match.Weapons.OnWeaponRequested(gun));
        match.World.Run(3);
        foreach (var view in new[] { CameraMode.FPS, CameraMode.ThirdPerson })
        {
            match.Do(() => GameManager.Instance!.SetCameraMode(view));
            Assert.Equal(gun, match.Weapon.weaponId);
            match.Do(() => match.Weapons.UpdateAmmoCount(1, Reserve, gun));
            match.Hold(() =>
            {
                if (match.Weapon.CurrentAmmo > 0) match.Player.inputTrigger.OnAimPressed();
                if (match.Weapon.CurrentAmmo == 1) match.Player.inputTrigger.OnFirePressed();
            }, seconds: 6);
            Assert.Equal((match.Weapon.ClipSize, Reserve - match.Weapon.ClipSize), (match.Weapon.CurrentAmmo, match.Weapon.TotalAmmo));
        }
    }
}
