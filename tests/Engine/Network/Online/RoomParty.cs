using System.Net;
using Ferrowind.Engine.Network;
using Ferrowind.Rooms;

namespace Ferrowind.Tests;

/// Several games and a room server in one process, over real sockets.
sealed class RoomParty : SeveralWorlds
{
    public const string Lobby = "lobby", Name = "the room";

    readonly Dictionary<World, List<string>> moments = [];
    readonly List<RoomServer> servers = [];
    int gone;

    /// Several servers share their rooms, unless they are strangers to each other.
    public RoomParty(int games, int servers = 1, bool areStrangers = false, string publicAddress = "")
    {
        var list = new Dictionary<string, (string, string, bool)>();
        for (int i = 0; i < servers; i++)
        {
            int port = FreePort();
            string address = $"{IPAddress.Loopback}:{port}";
            this.servers.Add(RoomServer.Open(IPAddress.Loopback, port, servers == 1 || areStrangers ? null : new SharedList(address, list),
                address, publicAddress)!);
        }
        for (int i = 0; i < games; i++) Add();
        RunUntil(() => all.TrueForAll(w => w.Rooms.InLobby));
    }

    public static Properties Mode(string mode) => new() { ["gm"] = mode, ["C1"] = mode };
    public static RoomOptions Options(int maximum = 4) => new() { Lobby = Lobby, Maximum = maximum, Shown = ["C0", "C1", "gm"], Values = Mode("DeathMatch") };

    public static int FreePort()
    {
        using var free = RoomServer.Open(IPAddress.Loopback, 0)!;
        return free.Port;
    }

    public static Talker Board(World world) => world.Ask(() => world.Scenes.Find("board")!.Get<Talker>()!);
    public static Talker[] Players(World world) =>
        [.. world.Objects.All<Talker>().Where(t => t.Object.Get<RoomObject>()!.Owner != null).OrderBy(t => t.Object.Get<RoomObject>()!.View)];
    public static Talker Own(World world) => Players(world).Single(t => t.IsMine);

    public RoomAddress AddressOf(int server) => new($"{IPAddress.Loopback}", servers[server].Port);

    /// What the client told this game, in order.
    public List<string> Moments(World world) => moments[world];

    /// One more game, on its way into the lobby.
    public World Add(string? rooms = null, int server = 0, bool hasWindow = false)
    {
        var world = World.Create(new() { Setup = Define, Rooms = rooms ?? $"{IPAddress.Loopback}:{servers[server].Port}" });
        if (hasWindow) world.Stage.Display = new TransportTests.NoPicture();
        all.Add(world);
        Note(world.Rooms, moments[world] = []);
        world.Rooms.Online += () => world.Rooms.JoinLobby(Lobby);
        world.Rooms.PlayerName = "player " + all.Count;
        world.Rooms.Connect("eu", "1");
        return world;
    }

    /// All are in one room, those who came first with the lower numbers.
    public RoomParty Meet(RoomOptions? options = null)
    {
        foreach (var world in all)
        {
            if (world == all[0]) world.Rooms.Create(Name, options ?? Options());
            else world.Rooms.Join(Name);
            RunUntil(() => world.Rooms.InRoom);
        }
        return this;
    }

    /// All are in the arena, and everybody sees everybody.
    public RoomParty Play()
    {
        Meet();
        foreach (var world in all) EnterArena(world);
        foreach (var world in all) Spawn(world);
        RunUntil(() => all.TrueForAll(w => Players(w).Length == all.Count));
        return this;
    }

    public void EnterArena(World world)
    {
        world.Scenes.Load("Arena");
        world.Run(Frame, Frame);
    }

    public static void Spawn(World world) => Do(world, () => world.Scenes.First<Spawner>()!.SpawnOwn());

    /// The first server is gone without a word, as if somebody had pulled the plug.
    public void StopServer() => gone = 1;

    protected override void Step(World? without = null)
    {
        base.Step(without);
        foreach (var server in servers.Skip(gone)) server.Step(Frame * 1000);
    }

    public override void Dispose()
    {
        base.Dispose();
        foreach (var server in servers) server.Dispose();
    }

    static void Define(World world) => world.Scenes.Define("Arena", scene =>
    {
        var board = scene.Add("board");
        board.Add<RoomObject>();
        board.Add<Talker>();
        var spawner = scene.Add("spawner");
        spawner.Add<RoomObject>();
        spawner.Add<Spawner>();
    });

    static void Note(RoomClient rooms, List<string> moments)
    {
        rooms.Online += () => moments.Add("online");
        rooms.LobbyJoined += () => moments.Add("lobby");
        rooms.RoomJoined += () => moments.Add("joined");
        rooms.RoomLeft += () => moments.Add("left");
        rooms.Disconnected += () => moments.Add("disconnected");
        rooms.ConnectFailed += _ => moments.Add("not connected");
        rooms.RandomFailed += (_, why) => moments.Add("random: " + why);
        rooms.JoinFailed += (_, why) => moments.Add("join: " + why);
        rooms.CreateFailed += (_, why) => moments.Add("create: " + why);
        rooms.MasterChanged += who => moments.Add($"master {who.Number}");
        rooms.PlayerCame += who => moments.Add($"came {who.Number} {who.Name}");
        rooms.PlayerLeft += who => moments.Add($"gone {who.Number}");
    }
}
