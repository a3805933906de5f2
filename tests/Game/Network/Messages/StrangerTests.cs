namespace Ferrowind.Tests;

public sealed class StrangerTests
{
    const int Rifle = 0, Grenade = 29;

    [Fact]
    public void He_is_unseen_until_his_weapon_is_known_and_then_is_what_the_others_tell()
    {
        using var match = Play.Match(minutes: 5).InPeace().Begin();
        var anna = Stranger.Enter(match);
        Assert.True(anna.isPlayerHidden);
        match.Do(() =>
        {
            Assert.Same(anna, MatchRun.Manager.GetPlayerOfId("Anna132"));
            anna.Hear<WeaponManagerUnet>().OnWeaponChangedListener(Rifle, 1);
            anna.Hear<PlayerHealthUnet>().SetHealth(90);
            anna.Hear<PlayerManagerUnet>().ReceiveKillCount(3);
        });
        match.Run(0.1f);
        Assert.Equal((false, Rifle, 90, 3),
            match.Ask(() => (anna.isPlayerHidden, anna.weaponManager.currentWeaponId, anna.playerHealth.Health, anna.playerMissionProgress.NoOfKills)));
    }

    /// Nobody sees him fly there through the walls.
    [Fact]
    public void He_comes_back_to_life_where_he_is()
    {
        using var match = Play.Match(minutes: 5).InPeace().Begin();
        var anna = Stranger.Enter(match);
        match.Do(() => anna.Hear<PlayerHealthUnet>().SetHealth(0));
        match.Run(2.5f);
        match.Do(() =>
        {
            var place = anna.Transform.Position + new Vector3(30, 0, 0);
            Assert.False(anna.IsAlive());
            anna.Hear<TransformSyncUnet>().AnglesReceived(place, 10, 90);
            Assert.True(anna.IsAlive());
            Assert.Equal(place, anna.Transform.Position);

            anna.ResetPlayerPosition(5);
            place = anna.Transform.Position;
            match.World.Step(0.1f);
            Assert.Equal(place, anna.Transform.Position);
        });
    }

    [Fact]
    public void His_bombs_lie_and_burst_here_too()
    {
        using var match = Play.Match(minutes: 5).InPeace().Begin();
        var anna = Stranger.Enter(match);
        match.Do(() => anna.Hear<WeaponManagerUnet>().OnWeaponChangedListener((byte)WeaponPlans.All.First(plan => plan.kind == nameof(remoter)).weaponId, 0));
        match.Run(0.5f);
        match.Do(() => anna.Hear<PlayerAnimationControllerUnet>().ChangeAnimation("PlaceBomb"));
        match.Run(0.5f);
        Assert.True(IsAnyOut());
        match.Do(() => anna.Hear<WeaponManagerUnet>().OnRemoterFire());
        Assert.False(IsAnyOut());
        match.Run(1);

        bool IsAnyOut() => match.Ask(() => anna.Object.Get<RemoteBombs>()!.IsAnyOut);
    }

    /// A grenade without a direction would end up nowhere, and with it everything that is sorted by place.
    [Fact]
    public void A_throw_without_a_direction_is_none()
    {
        using var match = Play.Match(minutes: 5).InPeace().Begin();
        var anna = Stranger.Enter(match);
        match.Do(() =>
        {
            anna.Hear<WeaponManagerUnet>().OnWeaponChangedListener(Grenade, 0);
            anna.Hear<WeaponManagerUnet>().OnWeaponFire();
            anna.Hear<WeaponManagerUnet>().OnThrowGrenade(Grenade, anna.Transform.Position, Vector3.Zero);
        });
        match.Run(0.5f);
        Assert.Null(match.Ask(() => match.World.Scenes.First<grenade>()));
        match.Do(() => anna.Hear<WeaponManagerUnet>().OnThrowGrenade(Grenade, anna.eyeTransform!.Position, Vector3.UnitX));
        match.RunUntil(() => match.World.Scenes.First<grenade>() != null, limit: 0.5f);
    }

    /// Only his own game knows whom he hits, and may say so before the grenade has left his hand here.
    [Fact]
    public void His_grenade_passes_players_and_bursts_once_where_he_has_hit_one()
    {
        const float Before = 3, Behind = 2, UntilThrown = 0.35f, Exact = 0.01f;
        using var match = Play.Match(minutes: 5).InPeace().Begin();
        var anna = Stranger.Enter(match);
        var (me, traces, place) = (match.Player, anna.Hear<PlayerTracesLan>(), new Vector3(0, 102, 0));
        match.Do(() =>
        {
            anna.Hear<WeaponManagerUnet>().OnWeaponChangedListener(Rifle, 0);
            Plateau.Build();
            me.Transform.Position = place with { Y = 100.1f };
        });
        match.Run(0.5f);

        Throw();
        match.RunUntil(() => Flying() is { } way && way.X > Behind, limit: 1);
        match.Do(() =>
        {
            traces.HitReceived(Grenade, me.playerId.Id, new(float.NaN, 0, 0));
            traces.HitReceived(Grenade, me.playerId.Id, Vector3.UnitY * 1000);
            traces.HitReceived(Grenade, -1, Vector3.Zero);
            traces.HitReceived(Rifle, me.playerId.Id, Vector3.Zero);
            Assert.NotNull(Flying());
            for (int i = 0; i < 2; i++) traces.HitReceived(Grenade, me.playerId.Id, place - me.Transform.Position);
            Assert.Equal(0, Vector3.Distance(place, Bursts().Single()), Exact);
        });
        match.RunUntil(() => Bursts().Length == 0, limit: 10);

        Throw();
        match.Do(() => traces.HitReceived(Grenade, me.playerId.Id, place - me.Transform.Position));
        Assert.Empty(Bursts());
        match.Run(UntilThrown);
        Assert.Equal(0, Vector3.Distance(place, Bursts().Single()), Exact);
        Assert.Null(Flying());

        void Throw() => match.Do(() => anna.Hear<WeaponManagerUnet>().OnThrowGrenade(Grenade, place - Vector3.UnitX * Before, Vector3.UnitX));
        Vector3? Flying() => match.Ask(() => match.World.Scenes.First<grenade>()?.Transform.Position);
        Vector3[] Bursts() => match.Ask(() =>
            match.World.Objects.All<explosionForce>().Where(blast => blast.Object.ActiveInHierarchy).Select(blast => blast.Transform.Position).ToArray());
    }

    [Fact]
    public void What_he_leaves_behind_lies_somewhere_and_is_little()
    {
        const int Unknown = 999, MostOfOne = 3;
        using var match = Play.Match(minutes: 5).InPeace().Begin();
        var anna = Stranger.Enter(match);
        match.Do(() =>
        {
            var (traces, guns, place) = (anna.Hear<PlayerTracesLan>(), GunPickupManager.Instance!, anna.Transform.Position);
            traces.DroppedGunReceived($"{Stranger.Id}0", Unknown, 0, place);
            traces.DroppedGunReceived($"{Stranger.Id}1", Rifle, 0, new(float.NaN, 0, 0));
            traces.DroppedGunReceived($"{Stranger.Id}2", Rifle, 0, new(float.MaxValue));
            traces.DroppedGunReceived($"{MatchRun.Me.playerId.Id}3", Rifle, 0, place); // the number of somebody else's
            traces.DroppedGunReceived(Stranger.Id + new string('0', 3000), Rifle, 0, place);
            Assert.Empty(guns.Guns);
            for (int i = 0; i < 5000; i++) traces.DroppedGunReceived($"{Stranger.Id}{i}", Rifle, int.MaxValue, place);
            Assert.Equal(MostOfOne, guns.Guns.Count());
            MatchRun.Me.weaponManager.PickUpGun(guns.Guns.First());

            var (bombs, kit) = (anna.Object.Get<RemoteBombs>()!, WeaponPlans.All.First(plan => plan.kind == nameof(remoter)).weaponId);
            traces.BombReceived(Rifle, place);
            traces.BombReceived(kit, new(float.NaN, 0, 0));
            Assert.False(bombs.IsAnyOut);
            for (int i = 0; i < 3; i++) traces.BombReceived(kit, place);
            Assert.Single(match.World.Objects.All<remotebomb>());

            traces.DoorAsked(Unknown, true);
            traces.DoorReceived(-1, true);
            anna.Hear<PlayerHealthUnet>().SetLastAmmoShooter(MatchRun.Me.playerId.Id);
            traces.DeathBlowReceived(Unknown, int.MinValue);
            anna.Hear<PlayerHealthUnet>().SetHealth(0);
            Assert.Equal(1, MatchRun.Me.playerMissionProgress.NoOfKills);
            Assert.Equal(0, DataManager.Instance.Gamedata.GetKillCount(Unknown));
        });
        match.Run(1);
    }

    /// Well formed, yet no honest player says it.
    [Fact]
    public void Absurd_messages_harm_nobody()
    {
        using var match = Play.Match(minutes: 5).InPeace().Begin();
        var anna = Stranger.Enter(match);
        var random = match.World.Random;
        match.Hold(() =>
        {
            var speakers = anna.Object.GetAll<PlayerBinding>();
            var speaker = speakers[random.Range(0, speakers.Length)];
            var messages = MessageTable.Of(speaker).All.Where(message => message.Name != nameof(PlayerManagerBinding.RestartGameRpc)).ToArray();
            var message = messages[random.Range(0, messages.Length)];
            message.Run(speaker, Absurd.For(message, random));
        }, seconds: 30);
        Assert.True(match.Ask(() => MatchRun.Manager.playerList.Count > 1));
    }
}
