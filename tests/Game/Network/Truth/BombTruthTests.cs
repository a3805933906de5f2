namespace Ferrowind.Tests;

/// A bomb that somebody has laid is the same for all.
public sealed class BombTruthTests
{
    const int Kit = 46;
    const float UntilFast = 3, UntilLaid = 3, UntilBurst = 3, UntilAllHaveHeard = 1.5f, UntilAllPlay = 15, UntilToldAgain = 8, Near = 0.5f;

    static GameManager Match => GameManager.Instance!;
    static PlayerManager Me => Match.LocalPlayer!;

    [Theory, InlineData(Road.QuickPlay), InlineData(Road.LocalNetwork)]
    public void Laid_at_a_run_it_lies_and_bursts_at_one_place(Road road)
    {
        using var company = new Company(road, GameMode.DeathMatch, 2).Begin();
        var owner = company.Games[1];
        owner.Input.Script.Down(Key.W);
        Lay(company, owner);
        company.Run(UntilAllHaveHeard);
        var places = company.Ask(() => BombsOut().Single());
        Assert.InRange(Vector3.Distance(places[0], places[1]), 0, Near);
        Assert.Equal([true, true], company.Ask(() => World.Current.Scenes.First<OutlineController>()!.isCollided));

        Detonate(owner);
        var bursts = new Vector3?[2];
        company.Await("it bursts for both", () =>
        {
            for (int i = 0; i < bursts.Length; i++) bursts[i] ??= company.Games[i].Ask(() => World.Current.Scenes.First<explosionForce>()?.Transform.Position);
            return bursts.All(place => place != null);
        }, UntilBurst);
        Assert.InRange(Vector3.Distance(bursts[0]!.Value, bursts[1]!.Value), 0, Near);
    }

    /// Nor does he carry it along.
    [Fact]
    public void Whoever_lays_it_at_a_run_does_not_stumble_over_it()
    {
        using var match = Play.Armed();
        match.Do(() =>
        {
            Plateau.Build();
            Me.Transform.Position = Plateau.At(0, 0);
        });
        match.World.Input.Script.Down(Key.W);
        match.Run(UntilFast);
        match.Do(() => Me.weaponManager.OnWeaponRequested(Kit));
        match.RunUntil(() => Own.IsAnyOut, UntilLaid);
        Assert.Equal(WayOfASecond(), WayOfASecond(), Near);

        float WayOfASecond()
        {
            var from = match.Ask(() => Me.Transform.Position);
            match.Run(1);
            return Vector3.Distance(from, match.Ask(() => Me.Transform.Position));
        }
    }

    [Fact]
    public void Who_comes_later_is_hurt_by_it_and_nobody_by_that_of_one_who_has_left()
    {
        using var company = new Company(Road.QuickPlay, GameMode.DeathMatch, 2).Begin();
        var (owner, leaver) = (company.Games[0], company.Games[1]);
        Lay(company, owner);
        Lay(company, leaver);
        var late = company.Follow();
        company.Await("he plays, too", () => OnlinePlayers.CanAct(late), UntilAllPlay);
        company.Run(UntilToldAgain);
        Assert.Equal([2, 2, 2], company.Ask(() => BombsOut().Count()));

        company.Leave(leaver);
        company.Run(UntilAllHaveHeard);
        Assert.Equal([1, 1], company.Ask(() => BombsOut().Count()));

        SeveralGames.Do(late, () =>
        {
            Me.damageHandler.EnableTakeDamage();
            Me.Transform.Position = BombsOut().Single() + Vector3.UnitX;
        });
        Detonate(owner);
        company.Await("he dies of it", () => !late.Ask(() => Me.IsAlive()), UntilBurst);
    }

    static void Lay(Company company, World owner)
    {
        SeveralGames.Do(owner, () => Me.weaponManager.OnWeaponRequested(Kit));
        company.Await("it is laid", () => owner.Ask(() => Own.IsAnyOut), UntilLaid);
    }

    static void Detonate(World owner) => SeveralGames.Do(owner, () => Own.Detonate());

    static RemoteBombs Own => Me.Object.Get<RemoteBombs>()!;

    static IEnumerable<Vector3> BombsOut() =>
        World.Current.Objects.All<remotebomb>().Where(bomb => bomb.Object.ActiveInHierarchy).Select(bomb => bomb.Transform.Position);
}
