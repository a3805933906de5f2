using Ferrowind.Engine.Network;

namespace Ferrowind.Tests;

/// A host and his guests. They meet in a lobby and may go on to an arena.
sealed class Party : SeveralWorlds
{
    public Party(int guests, Action<World>? setup = null)
    {
        for (int i = 0; i <= guests; i++) all.Add(Place(setup));
        Assert.True(Host.Ask(() => Lobby(Host).StartHost()));
        foreach (var guest in Guests) Join(guest);
    }

    public World Host => all[0];
    public IEnumerable<World> Guests => all.Skip(1);

    public static TestLobby Lobby(World world) => world.Ask(() => world.Scenes.First<TestLobby>()!);
    public static LanLobbyPlayer OwnRow(World world) => Lobby(world).Slots.Single(p => p is { IsMine: true })!;
    public static Speaker Own(World world) => Speakers(world).Single(s => s.IsMine);
    public static Speaker[] Speakers(World world) =>
        [.. world.Objects.All<Speaker>().Where(s => s.Object.Get<LanObject>()!.NetId >= 100).OrderBy(s => s.Object.Get<LanObject>()!.NetId)];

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
}
