namespace Ferrowind.Tests;

/// Blood tells a player that he has hurt somebody.
public sealed class BleedingTests
{
    const int Rifle = 0, Shotgun = 12, Knife = 31;
    const float Near = 1.8f, Second = 1, UntilAllMayShoot = 8, UntilInHand = 3;

    public enum State { Ready, JustAppeared, Spared, Guarded }

    [Theory]
    [InlineData(Rifle)]
    [InlineData(Shotgun)]
    [InlineData(Knife)]
    public void Only_who_is_hurt_bleeds(int weapon)
    {
        using var match = Play.Match(mode: GameMode.TeamdeathMatch, minutes: 5).InPeace();
        match.Do(() => DataManager.Instance.Gamedata.equipedPrimaryGunId = weapon == Knife ? Rifle : weapon);
        match.Begin();
        match.Run(UntilAllMayShoot);
        var player = match.Player;
        match.Do(() =>
        {
            Plateau.Build();
            MatchRun.Manager.AutoFireOn = false;
            player.Transform.Position = Plateau.At(0, 0);
            match.Weapons.OnWeaponRequested(weapon);
        });
        match.Run(UntilInHand);
        Assert.Equal(weapon, match.Weapon.weaponId);
        foreach (bool isMate in new[] { false, true })
            foreach (var state in Enum.GetValues<State>())
                Assert.Equal((weapon, isMate, state, !isMate && state == State.Ready), (weapon, isMate, state, Bleeds(match, player, isMate, state)));
    }

    static bool Bleeds(MatchRun match, PlayerManager player, bool isMate, State state)
    {
        var victim = match.Ask(() => MatchRun.Manager.playerList.Values
            .First(other => other != player && other.playerAbilityParameters.CanFire(player, other) != isMate));
        bool bleeds = false;
        match.Do(() =>
        {
            victim.Object.Get<NavigationAgent>()!.Enabled = false;
            victim.gameethaydamagenailevanu = state == State.Spared;
            if (state == State.JustAppeared) victim.damageHandler.OnPlayerRespawned();
            else victim.damageHandler.EnableTakeDamage();
        });
        var parts = victim.Object.GetAllBelow<Collider>().Select(part => (part.Object, part.Object.Tag)).ToArray();
        if (state == State.Guarded) foreach (var (part, _) in parts.Where(part => part.Object != victim.Object)) part.Tag = Constants.ShieldTag;
        match.Hold(() =>
        {
            victim.Transform.Position = player.Transform.Position + player.Transform.Forward * Near;
            victim.playerHealth.Health = 100;
            player.inputTrigger.OnFirePressed();
            bleeds |= World.Current.Objects.All<BloodParticleEffect>().Any(blood => blood.Object.ActiveInHierarchy);
        }, Second);
        match.Do(() =>
        {
            foreach (var (part, tag) in parts) part.Tag = tag;
            victim.Transform.Position = Plateau.At(30, 30);
        });
        match.Run(Second);
        return bleeds;
    }
}
