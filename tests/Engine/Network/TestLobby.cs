/*
 * Sets up a small lobby game for the network tests. Define registers two scenes, and the lobby
 * object of the first is kept across the change to the second, because callbacks are still to come
 * there. The overrides add a line to Moments, so that a test can compare what happened and in
 * which order. OnEveryoneReady loads the arena, and OnSceneLoadedForPlayer then places the game
 * player by the slot of its lobby player.
 */
using Ferrowind.Engine.Network;

namespace Ferrowind.Tests;

/// Notes all moments, and starts a match as soon as everybody is ready.
sealed class TestLobby : LanLobby
{
    public List<string> Moments { get; } = [];

    protected internal override int? CharacterId => 7;

    public static void Define(World world)
    {
        world.Scenes.Define("LobbyScene", scene => scene.AddOnce("lobby", lobby =>
        {
            lobby.KeepAcrossScenes();
            lobby.Add<TestLobby>(l =>
            {
                l.PlayScene = "Arena";
                l.LobbyPlayerTemplate = Template<Row>("row");
                l.GamePlayerTemplate = Template<Speaker>("player");
                l.RegisterTemplate("Player", l.GamePlayerTemplate);
                // This runs at the guest once Throw has sent Kick from the host: the guest itself
                // ends its line.
                l.Handle(Kick, host => host.Disconnect());
            });
        }));
        world.Scenes.Define("Arena", scene =>
        {
            var board = scene.Add("board");
            board.Add<LanObject>();
            board.Add<Speaker>();
        });
    }

    const ushort Kick = 48;

    public void Throw(LanConnection guest) => Send(guest, Kick);

    /// <summary>
    /// Filled in the order in which players are added. With one guest the host's own player has
    /// index 0 and the guest index 1, which is what TransportTests passes to Throw.
    /// </summary>
    public List<LanConnection> Joined { get; } = [];

    protected internal override void OnHostStarted() => Moments.Add("host started");

    protected internal override void OnClientConnected(LanConnection host)
    {
        Moments.Add("connected");
        base.OnClientConnected(host);
    }

    protected internal override void OnAddPlayer(LanConnection from, int? extra)
    {
        Moments.Add($"add player {extra}");
        Joined.Add(from);
        base.OnAddPlayer(from, extra);
    }

    protected internal override void OnEveryoneReady()
    {
        Moments.Add("all ready");
        ChangeServerScene(PlayScene);
    }

    protected internal override void OnServerSceneChanged(string name) => Moments.Add("server in " + name);
    protected internal override void OnClientSceneChanged() => Moments.Add("client in " + Scenes.ActiveName);

    protected internal override void OnSceneLoadedForPlayer(SceneObject lobbyPlayer, SceneObject gamePlayer)
    {
        // Slot 1 ends up at (1, 0, 0), so the position tells which slot a player came from.
        int slot = lobbyPlayer.Get<LanLobbyPlayer>()!.Slot;
        Moments.Add($"player of slot {slot}");
        gamePlayer.Transform.Position = new(slot, 0, 0);
    }

    protected internal override void OnClientDisconnected() => Moments.Add("disconnected");
    protected internal override void OnClientError(int code) => Moments.Add($"error {code}");

    /// <summary>
    /// Built as a template so that the components get no callbacks until a copy is made.
    /// </summary>
    static SceneObject Template<T>(string name) where T : Component => SceneObject.BuildTemplate(() =>
    {
        var template = new SceneObject(name);
        template.Add<LanObject>();
        template.Add<T>();
        return template;
    });
}
