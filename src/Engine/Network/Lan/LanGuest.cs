/*
 * Plays one game's side of a match that another game hosts. Start dials the host, Joined stores
 * the connection in host, and from then on Received turns each message into a call, changed
 * values, a scene change, a new copy or a removal. What goes out is written into the shared Frame,
 * then sealed and sent. A scene change runs from ReadScene through the loader to SceneLoaded, and
 * awaited holds its name meanwhile. When the line ends or can't be made, the lobby is told first
 * and World.Lan.End closes the session after that.
 */
using System.Net;
using LiteNetLib;

namespace Ferrowind.Engine.Network;

/// A guest's part: follows the host's scenes and objects, and tells him what its own player does.
sealed class LanGuest(LanLobby lobby) : LanSession(lobby)
{
    const int LineLost = 1, NotReached = 2;

    LanConnection? host;
    /// <summary>
    /// Name of the scene being loaded on the host's word; empty when there is none.
    /// </summary>
    string awaited = "";
    /// <summary>
    /// The number the host gave the latest scene change, 0 before the first; ReportLoaded sends it
    /// back.
    /// </summary>
    int sceneChange;

    public override bool IsConnected => host != null;
    public override bool IsChangingScene => awaited != "";

    /// <summary>
    /// LanLayer.Join makes this the current session before it calls here, because World.Lan.End,
    /// which Fail uses, ignores any session that isn't current.
    /// </summary>
    public void Start()
    {
        Transport = Transport.Start(World, this, 0, Streams);
        if (Transport != null && IPAddress.TryParse(Lobby.Address, out var address))
            Transport.Connect(new(address, Lobby.Port), Introduction.Write(Frame).Written);
        else Fail(NotReached);
    }

    // ---- The line

    public override byte? Refuse(ReadOnlySpan<byte> request) => (byte)Refusal.OtherVersion; // nobody is let in here

    public override void Joined(NetPeer peer)
    {
        host = new(0, peer.Address, peer);
        Objects.NumberPlaced();
        Tell(() => Lobby.OnClientConnected(host));
    }

    public override void Left(NetPeer peer, DisconnectReason why, byte refusal)
    {
        switch (why)
        {
            case DisconnectReason.ConnectionRejected or DisconnectReason.RemoteConnectionClose when Enum.IsDefined((Refusal)refusal):
                // Codes 1 and 2 are taken by LineLost and NotReached, so refusals come after them:
                // a refusal byte of 1 gives 2 + 1 = 3.
                Fail(NotReached + refusal);
                break;
            // DisconnectPeerCalled is this guest hanging up himself, as ReadScene does; the lobby
            // then hears of an end without an error code.
            case DisconnectReason.RemoteConnectionClose or DisconnectReason.DisconnectPeerCalled when IsConnected:
                Tell(Lobby.OnClientDisconnected);
                World.Lan.End(this);
                break;
            default:
                Fail(IsConnected ? LineLost : NotReached);
                break;
        }
    }

    void Fail(int code)
    {
        Tell(() => Lobby.OnClientError(code));
        World.Lan.End(this);
    }

    // ---- To the host

    /// The host passes on only what owners say; copies that replay something keep it to themselves.
    public override void Say(NetworkBehaviour speaker, Message message, object?[] arguments)
    {
        // Write stands last in the test, so the frame is filled only for a command from an object
        // of this guest's own.
        if (message.Command is not { } hash || !speaker.IsMine || !Write(FrameKind.Command, hash, speaker, arguments)) return;
        // The host can't be null here: LanLayer passes commands on only while ClientActive, which
        // needs a connection.
        if (message.Lan.Newest) Transport!.SendNewest(host!.Peer!, Seal(), 0);
        else Send();
    }

    public override void ReportLoaded()
    {
        Frame.Begin(FrameKind.Loaded).Write(sceneChange);
        Send();
    }

    public override void AskForPlayer(int? character)
    {
        // The host reads this number and drops it; he knows that no character was given when
        // nothing follows it.
        Frame.Begin(FrameKind.AddPlayer).Write(0);
        if (character is { } id) Frame.Write(id);
        Send();
    }

    public override void ReportReady()
    {
        Frame.Begin(FrameKind.Ready);
        Send();
    }

    void Send()
    {
        if (host != null) Transport!.Send(host.Peer!, Seal());
    }

    // ---- From the host

    public override void Received(NetPeer peer, ReadOnlySpan<byte> message)
    {
        if (host is not { IsOver: false }) return;
        // Stands outside the try so that NoteDamaged can name the kind; it keeps its default when
        // the message breaks off before that.
        var kind = default(FrameKind);
        try
        {
            var reader = new FrameReader(message);
            byte channel = reader.Byte();
            kind = reader.Kind();
            Read(kind, channel, ref reader);
        }
        catch (BadFrameException e)
        {
            NoteDamaged(kind, e);
            // Disconnect sets IsOver, so whatever still arrives is dropped at the top.
            if (!host.Patience.Forgives(World.Time.Real)) host.Disconnect();
        }
    }

    void Read(FrameKind kind, byte channel, ref FrameReader from)
    {
        switch (kind)
        {
            case FrameKind.Call or FrameKind.Event:
                if (ReadCall(ref from, kind, out _) is { } said) Hear(said);
                break;
            case FrameKind.Variables:
                // Values for an object that isn't known here are skipped without counting as
                // damage; an unknown channel of a known object does count.
                if (Objects.Find(from.Int()) is not { } changed) break;
                var values = Array.Find(changed.Kept, kept => kept.Channel == channel) ?? throw new BadFrameException("no such values");
                foreach (var call in values.ReadChanges(ref from)) call.Reach();
                break;
            case FrameKind.Scene:
                ReadScene(ref from);
                break;
            case FrameKind.Spawn:
                ReadSpawn(ref from);
                break;
            case FrameKind.Gone:
                if (Objects.Find(from.Int()) is { Template: not "" } gone) gone.Object.DestroyNow(); // what stands in the scene stays there
                break;
            default:
                // Any other kind is the game's own, sent with LanHost.Send and answered by the
                // action the lobby registered through Handle.
                if (!Lobby.Answer((ushort)kind, host!)) throw new BadFrameException("unknown kind");
                break;
        }
    }

    /// A stranger doesn't lead this game into just any scene, and who can't follow has no part in the match.
    void ReadScene(ref FrameReader from)
    {
        int change = from.Int();
        string name = from.Text();
        // The empty name is turned away separately: PlayScene is empty by default and would match
        // it, and in awaited it means that no change is under way.
        if (name == "" || name != Lobby.PlayScene && name != Lobby.OfflineScene)
        {
            World.Log.Warning("The host went into a scene that he hadn't announced");
            host!.Disconnect();
            return;
        }
        (sceneChange, awaited) = (change, name);
        // Both fields are set before this, because SceneLoaded compares the loaded name with
        // awaited.
        World.Scenes.Load(name);
    }

    public override void SceneLoaded(string name)
    {
        // A scene loaded for another reason, or overtaken by a later order of the host, isn't
        // reported.
        if (name != awaited) return;
        // Cleared first, so that IsChangingScene is already false when the lobby hears of the new
        // scene.
        awaited = "";
        Objects.NumberPlaced();
        Tell(Lobby.OnClientSceneChanged);
        ReportLoaded();
    }

    void ReadSpawn(ref FrameReader from)
    {
        int id = from.Int();
        string template = from.Text();
        var (position, rotation, isMine) = (from.Vector(), from.Rotation(), from.Bool());
        // A lambda can't use a ref parameter, so the remaining bytes are copied for a second
        // reader inside it.
        byte[] state = from.Take(from.Left).ToArray();
        // A repeated id leaves the object that is already here untouched.
        if (Objects.Find(id) != null) return;

        var made = Objects.Make(() => Lobby.Copy(template, position, rotation), identity =>
        {
            (identity.Template, identity.IsLocalPlayer) = (template, isMine);
            var rest = new FrameReader(state);
            // Parts are read in the order in which LanHost.TellAbout writes them; a different
            // order or number of parts would shift everything after it.
            foreach (var part in identity.Parts) part.ReadAll(ref rest);
            rest.End();
            Lobby.TakeSlot(identity);
        }, id);
        Lobby.Enter(made);
        Begin(made);
    }
}
