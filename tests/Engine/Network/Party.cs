using Ferrowind.Engine.Network;

namespace Ferrowind.Tests;

/// A host and his guests in one process. They meet in a lobby and may go on to an arena; time passes for all at once.
sealed class Party : IDisposable
{
    const float Frame = 1f / 60;

    readonly List<World> all = [];

    public Party(int guests, Action<World>? setup = null)
    {
        for (int i = 0; i <= guests; i++) all.Add(Place(setup));
        Assert.True(Host.Ask(() => Lobby(Host).StartHost()));
        foreach (var guest in Guests) Join(guest);
    }

    public World Host => all[0];
    public IEnumerable<World> Guests => all.Skip(1);
    public IReadOnlyList<World> All => all;

    public static TestLobby Lobby(World world) => world.Ask(() => world.Scenes.First<TestLobby>()!);
    public static LanLobbyPlayer OwnRow(World world) => Lobby(world).Slots.Single(p => p is { IsMine: true })!;
    public static Speaker Own(World world) => Speakers(world).Single(s => s.IsMine);
    public static Speaker[] Speakers(World world) => [.. world.Objects.All<Speaker>().Where(s => s.Object.Get<LanObject>()!.NetId >= 100).OrderBy(s => s.Object.Get<LanObject>()!.NetId)];

    public static void Do(World world, Action action)
    {
        using var _ = world.Enter();
        action();
    }

    public static World Place(Action<World>? setup = null)
    {
        var world = World.Create(new() { Setup = w => { TestLobby.Define(w); setup?.Invoke(w); }, LanPort = 0 });
        world.Scenes.Load("LobbyScene");
        world.Step(0);
        return world;
    }

    public void Join(World guest)
    {
        if (!all.Contains(guest)) all.Add(guest);
        guest.Lan.Port = Host.Lan.Port;
        Do(guest, Lobby(guest).StartClient);
    }

    /// The host is the last to be ready, as the one who presses "play".
    public void GetReady()
    {
        RunUntil(() => all.TrueForAll(w => Lobby(w).Slots.Count(p => p != null) == all.Count));
        foreach (var guest in Guests) Do(guest, OwnRow(guest).SendReadyToBegin);
        RunUntil(() => Lobby(Host).Slots.Count(p => p is { ReadyToBegin: true }) == all.Count - 1);
        Do(Host, OwnRow(Host).SendReadyToBegin);
    }

    /// All enter the arena, and everybody sees everybody.
    public Party Play()
    {
        GetReady();
        RunUntil(() => all.TrueForAll(w => Speakers(w).Length == all.Count));
        return this;
    }

    /// One of them may hang meanwhile.
    public void Run(float seconds, World? without = null)
    {
        for (float passed = 0; passed < seconds; passed += Frame) Step(without);
    }

    public void RunUntil(Func<bool> condition, float limit = 10)
    {
        for (float passed = 0; !condition(); passed += Frame)
        {
            Assert.True(passed < limit, $"Not within {limit} s");
            Step();
        }
    }

    void Step(World? without = null)
    {
        foreach (var world in all)
            if (world != without) world.Run(Frame, Frame);
    }

    public void Dispose()
    {
        foreach (var world in all) world.Dispose();
    }
}
