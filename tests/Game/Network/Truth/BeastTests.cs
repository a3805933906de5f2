namespace Ferrowind.Tests;

/// What comes from the arena itself and kills is at the same place in all games of a match.
public sealed class BeastTests
{
    const float UntilAllPlay = 30, UntilAllMayShoot = 7, Near = 3, Watched = 8, BetweenLooks = 0.25f, Harmless = 5;
    const float UntilItComes = 210, WholeFlight = 22, FlightInTenthOfSecond = 10;

    static GameManager Match => GameManager.Instance!;
    static Transform Beast => World.Current.Scenes.First<creeper>()!.Transform;

    /// It hunts one of the guests, first told by one game, then by another.
    [Fact]
    public void A_scorpion_hunts_the_same_player_for_all()
    {
        using var all = Play.Online(3);
        Meet(all, "RuinMaze");
        var prey = all.Games[2];
        var (home, ahead) = prey.Ask(() => (Beast.Position, Beast.Position + Beast.Forward * 6));
        foreach (var bait in new[] { ahead, home })
        {
            if (bait == home) all.Close(all.Games.First(game => game.Rooms.IsMaster));
            float before = prey.Ask(() => Match.LocalPlayer!.playerHealth.HealthPoints);
            SeveralGames.Do(prey, () => Match.LocalPlayer!.Transform.Position = bait);
            for (float passed = 0; passed < Watched; passed += BetweenLooks)
            {
                all.Run(BetweenLooks);
                var places = all.Ask(() => Beast.Position);
                Assert.All(places, place => Assert.InRange(Vector3.Distance(place, places[^1]), 0, Near));
            }
            Assert.True(prey.Ask(() => Match.LocalPlayer!.playerHealth.HealthPoints) < before - Harmless);
        }
    }

    /// Whoever hears of it late sees it where it is by then, and it flies on when the game has gone that called it.
    [Fact]
    public void A_helicopter_bombs_the_same_place_for_all()
    {
        using var all = Play.Online(3);
        var late = all.Games[2];
        Meet(all, "DarkcityMaze", players: 2);
        all.RunUntil(() => Flights().Any(), UntilItComes);
        all.Run(0.5f);
        Assert.Equal(2, Flights().Count());
        OnlinePlayers.Play(late);

        var victim = all.Games[1];
        var target = victim.Ask(() => World.Current.Scenes.First<HelicopterNiGati>()!.Transform.Position);
        SeveralGames.Do(victim, () =>
        {
            World.Current.Physics.CastRay(target, -Vector3.UnitY, 200, ~0, out var ground);
            Match.LocalPlayer!.Transform.Position = ground.Point;
        });
        int id = victim.Ask(() => Match.LocalPlayer!.playerId.Id);
        all.RunUntil(() => all.Games.Take(2).All(game => game.Ask(() => !Match.GetPlayerOfId(id)!.IsAlive())), Watched);

        all.RunUntil(() => Flights().Count() == 3, UntilAllPlay);
        all.Run(0.5f);
        Agree();
        all.Close(all.Games.First(game => game.Rooms.IsMaster));
        all.Run(1);
        Agree();
        all.RunUntil(() => !Flights().Any(), WholeFlight);

        IEnumerable<Vector3> Flights() => all.Ask(() => World.Current.Scenes.First<HelicopterNiGati>()?.Transform.Position).OfType<Vector3>();

        void Agree()
        {
            var places = Flights().ToList();
            Assert.Equal(all.Games.Count, places.Count);
            Assert.All(places, place => Assert.InRange(Vector3.Distance(place, places[0]), 0, FlightInTenthOfSecond));
        }
    }

    /// Also for who came in the middle of the round.
    [Fact]
    public void Pipes_burn_at_the_same_moment_for_all()
    {
        using var all = Play.Online(3);
        Meet(all, "OilfactoryMaze", players: 2);
        OnlinePlayers.Play(all.Games[2]);
        all.RunUntil(() => OnlinePlayers.CanAct(all.Games[2]), UntilAllPlay);
        all.Run(1);
        var seen = new List<string[]>();
        for (float passed = 0; passed < Watched; passed += BetweenLooks)
        {
            all.Run(BetweenLooks);
            seen.Add(all.Ask(() => string.Join(' ', World.Current.Objects.Roots
                .Where(root => root.Object.Get<BurstPipe>() is { flame.damageCollider.Enabled: true }).Select(pipe => pipe.Position))));
        }
        Assert.InRange(seen.Count(looks => looks[0] != ""), 8, seen.Count);
        // One look may fall between two clocks.
        Assert.InRange(seen.Count(looks => looks.Distinct().Count() > 1), 0, 2);
    }

    /// All but the first find his room.
    static void Meet(OnlinePlayers all, string arena, int players = 3)
    {
        foreach (var game in all.Games.Take(players))
        {
            SeveralGames.Do(game, () => DataManager.Instance.aiAllowedInOnline = false);
            OnlinePlayers.Play(game);
            if (game == all.Games[0]) SeveralGames.Do(game, () => NetworkManager.Instance.QuickJoinButtonAction = () =>
            {
                Session.Instance.Mazename = arena;
                NetworkManager.Instance.CreatePublicRoom();
            });
            all.Run(3);
        }
        all.RunUntil(() => all.Games.Take(players).All(OnlinePlayers.CanAct), UntilAllPlay);
        all.Run(UntilAllMayShoot);
    }
}
