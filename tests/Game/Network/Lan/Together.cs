using System.Net;
using System.Net.Sockets;
using Prototype.NetworkLobby;

namespace Ferrowind.Tests;

/// A host and his guests, each with a game of his own in this process. They meet over real sockets, in game time.
sealed class Together : IDisposable
{
    const string Hall = "Hall";
    const float Frame = 1f / 60, UntilConnected = 3, UntilAllPlay = 40;
    const int Minutes = 1;

    static readonly string[] names = ["Kestrel", "Maeve", "Dante", "Solene", "Rufus"];

    readonly List<World> games;

    public Together(int players)
    {
        int port = FreePort();
        games = [.. Enumerable.Range(0, players).Select(number => Open(number, port))];
    }

    /// The host's game comes first.
    public IReadOnlyList<World> Games => games;
    public World Host => games[0];

    /// Everybody is in the host's lobby. The arenas count from 1.
    public Together Meet(int arena = 1)
    {
        Do(Host, () =>
        {
            UiManager.instance.lanGameDataSetPanel.EnableInUi();
            UiManager.instance.lanGameDataSetPanel.Choose(arena);
            UiManager.instance.lanGameDataSetPanel.OnCreateButtonClicked();
        });
        RunUntil(() => Host.Lan.ServerActive, UntilConnected);
        foreach (var guest in games.Skip(1)) Join(guest);
        RunUntil(() => games.TrueForAll(game => game.Ask(() => Lobby.Players.Count(row => row.playerNameText.Value != "")) == games.Count), UntilConnected);
        return this;
    }

    /// Everybody has come into the match and can act.
    public Together Begin()
    {
        Run(1);
        Do(Host, () => UiManager.instance.lanPlayerListPanel.OnJoinedButtonClicked());
        RunUntil(() => games.TrueForAll(game => game.Ask(() => GameManager.Instance is { LocalPlayer: not null } match && match.playerList.Count == games.Count)), UntilAllPlay);
        return this;
    }

    public static LobbyPlayerList Lobby => UiManager.instance.lanPlayerListPanel.playerList;

    public void Join(World guest) => Do(guest, () =>
    {
        LobbyManager.s_Singleton!.StartClientRequested();
        UiManager.instance.lanPlayerListPanel.EnableInUi();
    });

    /// This game stands still, as while it loads, and the others go on.
    public void Halt(World game, float seconds)
    {
        int place = games.IndexOf(game);
        games.RemoveAt(place);
        Run(seconds);
        games.Insert(place, game);
    }

    /// This game ends, as when its window is closed.
    public void Close(World game)
    {
        games.Remove(game);
        game.Dispose();
    }

    public void Run(float seconds)
    {
        for (float passed = 0; passed < seconds; passed += Frame)
            foreach (var game in games) game.Run(Frame);
    }

    public void RunUntil(Func<bool> condition, float limit)
    {
        for (float passed = 0; !condition(); passed += Frame)
        {
            if (passed > limit) throw new TimeoutException($"Not within {limit} s");
            Run(Frame);
        }
    }

    /// The same question to all games.
    public T[] Ask<T>(Func<T> question) => [.. games.Select(game => game.Ask(question))];

    public static void Do(World game, Action action)
    {
        using var _ = game.Enter();
        action();
    }

    public void Dispose()
    {
        foreach (var game in games) game.Dispose();
    }

    static World Open(int number, int port)
    {
        var game = World.Create(new()
        {
            Seed = number + 1, LanPort = port, RoundMinutes = Minutes,
            Setup = world =>
            {
                GameContent.Register(world);
                world.Scenes.Define(Hall, LastingRoot.Build);
            },
        });
        game.Scenes.Load(Hall);
        game.Run(0.1f);
        Do(game, () =>
        {
            DataManager.Instance.Gamedata.playerName = names[number];
            GameModeManager.Instance!.SetGameMode(GameMode.DeathMatch);
            game.Scenes.Load(Constants.LobbySceneName);
        });
        game.Run(0.1f);
        Do(game, () => UiManager.instance.lanCreateJoinPanel.EnableInUi());
        game.Run(0.1f);
        return game;
    }

    static int FreePort()
    {
        using var probe = new Socket(AddressFamily.InterNetwork, SocketType.Dgram, ProtocolType.Udp);
        probe.Bind(new IPEndPoint(IPAddress.Loopback, 0));
        return ((IPEndPoint)probe.LocalEndPoint!).Port;
    }
}
