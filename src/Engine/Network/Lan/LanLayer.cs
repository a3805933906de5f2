using System.Reflection;

namespace Ferrowind.Engine.Network;

/// The link to other games in the local network. Ask it at each use: it comes and goes.
public sealed class LanLayer : INetworkLink, IDisposable
{
    public const int UsualPort = 47778;

    readonly World world;
    LanSession? session;

    internal LanLayer(World world)
    {
        this.world = world;
        Port = world.Options.LanPort;
        world.Scenes.Loaded += name => session?.SceneLoaded(name);
    }

    /// This game is the host of a match.
    public bool ServerActive => session is LanHost;
    /// This game takes part in a match, its own included.
    public bool ClientActive => session is { IsConnected: true };
    /// The one that plays, or could.
    public LanLobby? Lobby => session?.Lobby ?? world.Scenes.First<LanLobby>();

    /// Where matches are hosted. Games near by are found on the port before it, so that tests side by side don't meet.
    public int Port { get; set; }
    public int DiscoveryPort => Port - 1;

    /// A bad line for tests.
    public Line? Line { get; set; }

    bool INetworkLink.Decides => ServerActive;
    bool INetworkLink.Owns(NetworkBehaviour speaker) => speaker.Object.Get<LanObject>() is { IsLocalPlayer: true };

    void INetworkLink.Send(NetworkBehaviour speaker, MethodInfo receive, object?[] arguments)
    {
        var message = MessageTable.Of(speaker)[receive];
        if (!message.IsForLan || session == null) return; // players outlive a lost match by some frames
        if (message.Command != null ? !ClientActive : !ServerActive)
        {
            if (message.WrongSide is { } text) world.Log.WarningOnce(text);
        }
        else if (speaker.MaySend(message.Lan.By)) session!.Say(speaker, message, arguments);
    }

    // ---- The steps of a frame

    internal void Receive()
    {
        if (session == null) return;
        if (session.Lobby.IsDestroyed) End(session, goesBack: false);
        else session.Receive();
    }

    internal void Send() => session?.Flush();

    // ---- For the lobby

    internal bool Host(LanLobby lobby, bool takesPart = true)
    {
        if (session != null) End(session, goesBack: false);
        var host = new LanHost(lobby, takesPart);
        if (!host.Open()) return false;
        session = host;
        host.Start();
        return true;
    }

    internal void Join(LanLobby lobby)
    {
        if (session != null) End(session, goesBack: false);
        var guest = new LanGuest(lobby);
        session = guest;
        guest.Start();
    }

    internal void Stop<TRole>(LanLobby lobby) where TRole : LanSession
    {
        if (session is TRole && session.Lobby == lobby) End(session);
    }

    internal void End(LanSession ended, bool goesBack = true)
    {
        if (!Is(ended)) return;
        session = null;
        ended.Dispose();
        ended.Lobby.Empty();
        if (goesBack && (ended.IsChangingScene || world.Scenes.ActiveName != ended.Lobby.OfflineScene)) world.Scenes.Load(ended.Lobby.OfflineScene);
    }

    internal bool Is(LanSession asked) => session == asked;
    internal LanHost? AsHost(LanLobby lobby) => session is LanHost host && host.Lobby == lobby ? host : null;

    internal void ReportLoaded() => session?.ReportLoaded();
    internal void AskForPlayer(int? character) => session?.AskForPlayer(character);
    internal void ReportReady() => session?.ReportReady();
    internal void Forget(LanObject gone) => session?.Forget(gone);

    /// The world has ended, and its objects with it.
    void IDisposable.Dispose()
    {
        session?.Dispose();
        session = null;
    }
}
