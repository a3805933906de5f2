namespace Ferrowind.Tests;

public sealed class BladeTests
{
    const int Knife = 31, Axe = 32;
    const float Near = 2, Far = 5;

    [Theory]
    [InlineData(Knife, CameraMode.FPS, GameMode.DeathMatch)]
    [InlineData(Axe, CameraMode.FPS, GameMode.SurvivalMatch)]
    [InlineData(Knife, CameraMode.ThirdPerson, GameMode.TeamdeathMatch)]
    [InlineData(Axe, CameraMode.ThirdPerson, GameMode.DeathMatch)]
    [InlineData(Knife, CameraMode.TopView, GameMode.HardcoreMode)]
    [InlineData(Axe, CameraMode.TopView, GameMode.DeathMatch)]
    public void A_blade_strikes_by_itself_at_whom_it_reaches(int blade, CameraMode view, GameMode mode)
    {
        using var match = Play.Match(mode: mode, minutes: 5).InPeace().Begin();
        match.Run(8);
        var player = match.Player;
        var enemy = match.Ask(() => MatchRun.Manager.playerList.Values.First(other => player.playerAbilityParameters.CanFire(player, other)));
        match.Do(() => (enemy.gameethaydamagenailevanu, enemy.Object.Get<NavigationAgent>()!.Enabled) = (true, false));
        var (uses, hits) = (0, 0);
        match.Weapons.fired += () => uses++;
        enemy.damageHandler.hurt += _ => hits++;

        int gun = match.Weapon.weaponId;
        TryBlade();
        Take(gun);
        TryBlade();
        if (mode == GameMode.SurvivalMatch) return;
        match.Do(() => player.playerHealth.TakeFullDamage());
        match.Run(3);
        match.World.Input.Script.Tap(Key.Enter);
        match.Run(8);
        TryBlade();

        void TryBlade()
        {
            Take(blade);
            Face(Far);
            Assert.Equal((0, 0), (uses, hits));
            Face(Near);
            Assert.True(hits > 0, $"{uses} blows, no hit");
        }

        void Take(int weapon)
        {
            match.Do(() =>
            {
                enemy.Transform.Position = player.Transform.Position - player.Transform.Forward * Far;
                match.Weapons.OnWeaponRequested(weapon);
            });
            match.Run(3);
            match.Do(() => MatchRun.Manager.SetCameraMode(view));
            match.Do(player.LookIntoTheOpen);
            match.Run(0.5f);
            Assert.Equal(weapon, match.Weapon.weaponId);
        }

        void Face(float distance)
        {
            (uses, hits) = (0, 0);
            match.Hold(() => enemy.Transform.Position = player.Transform.Position + player.Transform.Forward * distance, seconds: 2);
        }
    }

    /// The blow still has to land.
    [Fact]
    public void Who_has_just_struck_takes_his_gun_and_changes_the_view_at_once()
    {
        using var match = Play.Armed();
        int gun = match.Weapon.weaponId;
        match.Do(() => match.Weapons.OnWeaponRequested(Knife));
        match.Run(3);
        StrikeAnd(Key.V);
        Assert.Equal((Knife, CameraMode.ThirdPerson), (match.Weapon.weaponId, match.Ask(() => CameraManager.Instance!.cameraMode)));
        StrikeAnd(Key.Q);
        Assert.Equal(gun, match.Weapon.weaponId);

        void StrikeAnd(Key key)
        {
            match.World.Input.Script.Tap(Key.MouseLeft);
            match.Run(0.1f);
            match.World.Input.Script.Tap(key);
            match.Run(0.7f);
        }
    }

    [Fact]
    public void Only_a_weapon_with_another_grip_has_a_button_for_it()
    {
        using var match = Play.Armed();
        Assert.Equal([false, true, false, true], new[] { Axe, Knife, match.Weapon.weaponId, Knife }.Select(IsOffered));

        bool IsOffered(int weapon)
        {
            match.Do(() => match.Weapons.OnWeaponRequested(weapon));
            match.Run(3);
            return match.Ask(() => InGamePlayUi.Instance.gripButton.ActiveInHierarchy);
        }
    }
}
