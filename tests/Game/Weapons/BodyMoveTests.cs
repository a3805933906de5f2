namespace Ferrowind.Tests;

/// What others see a player do with his weapons.
public sealed class BodyMoveTests
{
    const int PumpGun = 6, DoubleBarrel = 21, Crossbow = 44, Pistol = 22;
    const float Frame = 1f / 60;

    static ThirdPersonAnimationController Body => MatchRun.Me.playerViewManager.thirdPersonAnimationController!;

    /// Seconds that the arms take at least. A crossbow begins to load before anybody asks it to.
    [Theory]
    [InlineData(PumpGun, 0.4f, 0.3f)]
    [InlineData(DoubleBarrel, 0.1f, 0.5f)]
    [InlineData(Crossbow, 0.1f, 0.9f)]
    public void Each_shot_and_each_reload_can_be_seen(int gun, float shot, float reload)
    {
        using var match = Play.Armed(gun, Pistol);
        match.Do(() => MatchRun.Manager.SetCameraMode(CameraMode.ThirdPerson));
        match.Do(() => MatchRun.Me.weaponManager.UpdateAmmoCount(gun == Crossbow ? 1 : 2, 30, gun));
        match.Run(0.5f);
        match.World.Input.Script.Tap(Key.MouseLeft);
        Assert.InRange(SecondsIn("trooperFire", within: 0.9f), shot, 0.9f);
        match.World.Input.Script.Tap(Key.R);
        Assert.InRange(SecondsIn(gun == PumpGun ? "round" : "trooperReload", within: 3), reload, 3);

        float SecondsIn(string state, float within)
        {
            float seconds = 0;
            for (float passed = 0; passed < within; passed += Frame)
            {
                match.Run(Frame);
                if (match.Ask(() => Body.animator.InTransition(1) ? Body.animator.NextState(1) : Body.animator.State(1)) == Animator.Id("ChestLayer." + state))
                    seconds += Frame;
            }
            return seconds;
        }
    }

    [Fact]
    public void Who_throws_keeps_his_gun_in_the_other_hand()
    {
        using var match = Play.Armed();
        match.Do(() => MatchRun.Manager.SetCameraMode(CameraMode.ThirdPerson));
        match.Run(0.5f);
        var gun = match.Ask(() => MatchRun.Me.weaponManager.currentWeapon!.Object.GetBelow<GunData>()!);
        var hand = match.Ask(() => gun.Transform.Parent);
        match.World.Input.Script.Tap(Key.G);
        match.Run(0.3f);
        Assert.Equal((true, true), match.Ask(() => (gun.Object.ActiveInHierarchy, gun.Transform.Parent == Body.leftHandWeapons!.Transform)));
        match.Run(0.7f);
        Assert.Equal((hand, Vector3.Zero), match.Ask(() => (gun.Transform.Parent, gun.Transform.LocalPosition)));

        match.World.Input.Script.Tap(Key.G);
        match.Run(0.2f);
        match.Do(() => MatchRun.Manager.SetCameraMode(CameraMode.FPS)); // the body is gone in the middle of it
        match.Run(1);
        match.Do(() => MatchRun.Manager.SetCameraMode(CameraMode.ThirdPerson));
        match.Run(0.1f);
        Assert.Equal((true, hand), match.Ask(() => (gun.Object.ActiveInHierarchy, gun.Transform.Parent)));
    }

    /// In the training a shot costs nothing.
    [Fact]
    public void The_rounds_of_a_learner_stay_as_they_are()
    {
        using var match = Play.Armed();
        var weapon = match.Weapon;
        var before = (weapon.CurrentAmmo, weapon.TotalAmmo);
        match.Do(() => MatchRun.Me.isTutorialPlayer = true);
        match.World.Input.Script.Tap(Key.MouseLeft);
        match.Run(0.5f);
        Assert.Equal(before, (weapon.CurrentAmmo, weapon.TotalAmmo));
    }
}
