namespace Ferrowind.Tests;

/// Everybody shoots at everybody, often two at the same moment, and comes back soon.
sealed class Brawl(SeveralGames all, int seed)
{
    const float BetweenShots = 0.1f, SecondsDead = 4, ShareOfHeadShots = 0.3f;
    const byte Chest = 1, Head = 3;

    readonly Random chance = new(seed);
    readonly Dictionary<World, float> dead = [];

    public List<Witness> Witnesses { get; } = [.. all.Games.Select(game => new Witness(game))];

    public void Run(float seconds) => Run(seconds, Act);
    public void Watch(float seconds) => Run(seconds, _ => { });

    void Run(float seconds, Action<World> act)
    {
        for (float passed = 0; passed < seconds; passed += BetweenShots)
        {
            foreach (var witness in Witnesses) witness.Look();
            foreach (var game in all.Games) SeveralGames.Do(game, () => act(game));
            all.Run(BetweenShots);
        }
    }

    void Act(World game)
    {
        if (GameManager.Instance is not { LocalPlayer: { } me } match) return;
        if (!me.IsAlive())
        {
            dead[game] = dead.GetValueOrDefault(game) + BetweenShots;
            if (dead[game] < SecondsDead) return;
            dead.Remove(game);
            me.RespawnPlayer();
            return;
        }
        var others = match.playerList.Values.Where(player => player != me && player.IsAlive()).ToList();
        if (others.Count == 0 || chance.Next(2) == 0) return;
        byte part = chance.NextSingle() < ShareOfHeadShots ? Head : Chest;
        me.Object.GetAllBelow<BasicLauncherShooter>().First().SendFireInfo(others[chance.Next(others.Count)].playerId.Id, part);
    }
}
