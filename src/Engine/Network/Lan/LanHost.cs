/*
 * Runs the match for the connections in guests, of which the host's own is the first. Refuse,
 * Joined, Received and Left follow each line from request to end. Guests' commands and the host's
 * own messages meet in Carry, which keeps them, runs them here or passes them on. The gathering is
 * told who has loaded, wants a player or is ready, and Receive drives it on. Flush later sends the
 * kept values that are due. Outgoing messages share one Frame, so each is sealed and sent before
 * the next is begun.
 */
using System.Net;
using Ferrowind.Rooms;
using LiteNetLib;

namespace Ferrowind.Engine.Network;

/// The host's part: lets guests in, passes on what they say and keeps what late ones must learn.
sealed class LanHost : LanSession
{
    /// <summary>
    /// MostConnections is compared with guests.Count, which includes the host's own: with 64 guests
    /// the count is 65, and newcomers are refused as Full.
    /// </summary>
    const int LongestFromGuest = 8192, MostConnections = 64;

    /// <summary>
    /// It has no peer, so the sending methods pass it over and Disconnect does nothing to it.
    /// </summary>
    readonly LanConnection own = new(0, IPAddress.Loopback, null);
    readonly List<LanConnection> guests;
    readonly Gathering gathering;
    readonly bool takesPart;
    int lastGuest;
    volatile byte refusal; // for who asks now, on any thread

    public LanHost(LanLobby lobby, bool takesPart) : base(lobby)
    {
        this.takesPart = takesPart;
        // The host's own connection is listed even when he doesn't take part.
        guests = [own];
        gathering = new(this, lobby);
    }

    public override bool IsConnected => takesPart;
    public override bool IsChangingScene => gathering.IsChangingScene;

    /// The host's own connection comes first.
    public IReadOnlyList<LanConnection> Guests => guests;

    /// False when the port is taken.
    public bool Open()
    {
        Transport = Transport.Start(World, this, Lobby.Port, Streams, Pieces.MostIn);
        // Port 0 asks for any free one, so the port really taken is written back for the lobby to
        // show.
        if (Transport != null) Lobby.Port = Transport.Port;
        return Transport != null;
    }

    /// <summary>
    /// Runs after LanLayer has made this the current session; otherwise Is would be false and the
    /// host would never be connected to himself.
    /// </summary>
    public void Start()
    {
        Objects.NumberPlaced();
        if (!takesPart) return;
        Tell(Lobby.OnHostStarted);
        // OnHostStarted may already have stopped this session or begun another, and then there is
        // nothing left to connect to.
        if (World.Lan.Is(this)) Tell(() => Lobby.OnClientConnected(own));
    }

    // ---- The lines

    public override byte? Refuse(ReadOnlySpan<byte> request)
    {
        // Asked first, so that a game of another version hears that reason even when the match is
        // full. Null lets the caller in.
        if (!Introduction.IsOurs(request)) return (byte)Refusal.OtherVersion;
        return refusal == 0 ? null : refusal;
    }

    public override void Joined(NetPeer peer)
    {
        // Guests are numbered from 1, since the host's own connection has 0.
        var guest = new LanConnection(++lastGuest, peer.Address, peer);
        peer.Tag = guest;
        guests.Add(guest);
        gathering.Await(guest);
    }

    public override void Left(NetPeer peer, DisconnectReason why, byte refusal)
    {
        // A peer that never got a connection, or whose guest has already been removed, leaves
        // nothing to clear up.
        if (peer.Tag is not LanConnection guest || !guests.Remove(guest)) return;
        // The guest is off the list by now, so messages about his vanishing objects no longer go
        // to him. A copy is walked so that the list may change meanwhile.
        foreach (var known in Objects.All.ToArray())
            if (known.Owner == guest) known.Object.DestroyNow();
        gathering.Lost();
    }

    // ---- What guests say

    public override void Received(NetPeer peer, ReadOnlySpan<byte> message)
    {
        if (peer.Tag is LanConnection { IsOver: false } guest) Received(guest, message);
    }

    public void Received(LanConnection from, ReadOnlySpan<byte> message)
    {
        // Asked before anything is read, so that a flood of messages costs no reading.
        if (!from.Patience.Takes(World.Time.Real))
        {
            Remove(from, "he sent far too much");
            return;
        }
        var kind = default(FrameKind);
        try
        {
            if (message.Length > LongestFromGuest) throw new BadFrameException("too long");
            var reader = new FrameReader(message);
            reader.Byte(); // guests keep no values, so their channel says nothing
            kind = reader.Kind();
            Read(kind, from, ref reader);
        }
        catch (BadFrameException e)
        {
            NoteDamaged(kind, e);
            if (from.Patience.Forgives(World.Time.Real)) return;
            Remove(from, "he sent too much that can't be read");
        }
    }

    /// <summary>
    /// Marks the guest as over and cuts the line, but leaves him in guests until Left comes. That
    /// is why Receive can call this while it walks the list.
    /// </summary>
    public void Remove(LanConnection guest, string why)
    {
        World.Log.Warning($"A guest had to go: {why}");
        guest.Disconnect();
    }

    void Read(FrameKind kind, LanConnection guest, ref FrameReader from)
    {
        switch (kind)
        {
            case FrameKind.Command:
                var call = ReadCall(ref from, kind, out var to);
                // A command is dropped without counting against the guest when ReadCall yields
                // nothing or he isn't in the host's scene. Speaking for another's object does
                // count.
                if (call == null || !guest.IsPresent) break;
                if (to!.Owner != guest) throw new BadFrameException("not his object");
                // A message marked By.Decider isn't carried when it comes from a guest.
                if (call.Value.Message.Lan.By != By.Decider) Carry(call.Value);
                break;
            case FrameKind.Loaded:
                int change = from.Int();
                from.End();
                gathering.Loaded(guest, change);
                break;
            case FrameKind.AddPlayer:
                from.Int();
                // Nothing left means no character: LanGuest.AskForPlayer writes a second number
                // only when there is one.
                int? character = from.Left == 0 ? null : from.Int();
                from.End();
                gathering.AskForPlayer(guest, character);
                break;
            case FrameKind.Ready:
                from.End();
                gathering.Ready(guest);
                break;
            default:
                throw new BadFrameException("unknown kind");
        }
    }

    /// <summary>
    /// The host hands in the current change number himself, so his report can't belong to an
    /// earlier change.
    /// </summary>
    public override void ReportLoaded() => gathering.Loaded(own, gathering.Change);
    public override void AskForPlayer(int? character) => gathering.AskForPlayer(own, character);
    public override void ReportReady() => gathering.Ready(own);
    public override void SceneLoaded(string name) => gathering.SceneLoaded(name);
    public void ChangeScene(string name) => gathering.ChangeScene(name);
    public void AddPlayer(LanConnection guest) => gathering.AddPlayer(guest);

    // ---- What all are to hear

    public override void Say(NetworkBehaviour speaker, Message message, object?[] arguments) => Carry(new(speaker, message, arguments));

    /// <summary>
    /// Takes the first way that fits. A message with a Variable is only kept in its part, for Flush
    /// to send; one without a Relay runs here alone; one whose speaker has no LanObject reaches
    /// this game only. The rest go to the guests and are then heard here.
    /// </summary>
    void Carry(Call call)
    {
        var (speaker, message, arguments) = call;
        var identity = speaker.Object.Get<LanObject>();
        if (message.Lan.Variable != 0) identity?.PartOf(speaker)?.Keep(message, arguments[0]);
        else if (message.Relay is not { } hash) call.Run();
        else if (identity == null) call.Reach();
        else if (Write(message.RelayKind, hash, speaker, arguments))
        {
            // Newest messages use the stream numbered like the owner's slot, such as 3 for slot 3,
            // and 0 when there is no player. Sending comes before Hear, so that guests get the
            // message ahead of whatever it sets off here.
            SendAll(Seal(), message.Lan.Newest ? (byte)(identity.Owner?.Player.Live()?.Slot ?? 0) : null);
            Hear(call);
        }
    }

    public override void Receive()
    {
        base.Receive();
        foreach (var guest in guests)
            if (guest is { Peer: { } peer, IsOver: false } && peer.ArePilingUp()) Remove(guest, "his messages never end");
        gathering.Live();
        // Worked out once in each Receive, after the gathering has moved on, so that Refuse has
        // only a finished byte to read on its thread.
        refusal = (byte)(gathering.Refusal ?? (guests.Count > MostConnections ? Refusal.Full : 0));
        // Walked by index, because HearAgain may lead to objects being added or removed, which a
        // foreach over a list doesn't survive.
        for (int i = 0; i < Objects.All.Count; i++)
            foreach (var part in Objects.All[i].Parts) part.HearAgain();
    }

    public override void Flush()
    {
        // IsDue wants more than 0.1 seconds since the last update: after one at 2.00, a change at
        // 2.05 waits for the first frame past 2.10 and travels with whatever else has changed by
        // then.
        foreach (var known in Objects.All)
            foreach (var values in known.Kept)
                if (values.IsDue(World.Time.Now)) Update(known, values);
        base.Flush();
    }

    void Update(LanObject identity, KeptValues values)
    {
        Frame.Begin(FrameKind.Variables).Write(identity.NetId);
        // This also notes the time from which IsDue counts again.
        values.WriteChanges(Frame, World.Time.Now);
        // The channel tells the guest which of the object's kept values these are. Guests who
        // aren't present miss the update; TellAbout gives them the whole state with WriteAll.
        SendAll(Seal(values.Channel));
    }

    /// Those who are still loading hear it, too: a row of the lobby outlives the scene.
    public override void Forget(LanObject gone)
    {
        base.Forget(gone);
        // What stands in the scene has no template, and guests wouldn't remove it on this message
        // either.
        if (gone.Template == "") return;
        Frame.Begin(FrameKind.Gone).Write(gone.NetId);
        SendEverywhere(Seal());
    }

    public void TellAbout(LanObject spawned)
    {
        foreach (var guest in guests) TellAbout(spawned, guest);
    }

    /// <summary>
    /// The fields must keep the order in which LanGuest.ReadSpawn takes them, with the parts last.
    /// </summary>
    public void TellAbout(LanObject spawned, LanConnection guest)
    {
        if (guest.Peer == null || !guest.IsPresent) return;
        var place = spawned.Transform;
        // The last value is true only for the owner, so the message is written anew for each
        // guest.
        Frame.Begin(FrameKind.Spawn).Write(spawned.NetId).Write(spawned.Template).Write(place.Position).Write(place.Rotation).Write(spawned.Owner == guest);
        foreach (var part in spawned.Parts) part.WriteAll(Frame);
        Transport!.Send(guest.Peer, Seal());
    }

    /// <summary>
    /// Guests who are still loading are told as well, since a newer change replaces the one they
    /// are waiting for.
    /// </summary>
    public void TellScene(int change, string name)
    {
        Frame.Begin(FrameKind.Scene).Write(change).Write(name);
        SendEverywhere(Seal());
    }

    public void Send(LanConnection to, ushort kind)
    {
        Frame.Begin((FrameKind)kind);
        // The host's own connection has no line, so his lobby answers at once in this game.
        if (to.Peer != null) Transport!.Send(to.Peer, Seal());
        else Lobby.Answer(kind, own);
    }

    void SendEverywhere(ReadOnlySpan<byte> message)
    {
        foreach (var guest in guests)
            if (guest.Peer != null) Transport!.Send(guest.Peer, message);
    }

    /// To all who are in the host's scene.
    void SendAll(ReadOnlySpan<byte> message, byte? stream = null)
    {
        foreach (var guest in guests)
        {
            // A guest outside the host's scene may not have the object that is spoken of.
            if (guest.Peer == null || !guest.IsPresent) continue;
            if (stream is { } newest) Transport!.SendNewest(guest.Peer, message, newest);
            else Transport!.Send(guest.Peer, message);
        }
    }
}
