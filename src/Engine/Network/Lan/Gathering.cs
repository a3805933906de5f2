namespace Ferrowind.Engine.Network;

/// On the host: who is in the lobby, who is ready, and in which scene all are to meet.
sealed class Gathering(LanHost host, LanLobby lobby)
{
    /// An honest game is ready by itself, at once, unless its computer sleeps.
    const double SecondsToBeReady = 10;

    string awaited = "";
    int lastChange;

    /// The number of the present scene; 0 in the lobby.
    public int Change { get; private set; }
    public bool HasBegun { get; private set; }
    public bool IsChangingScene => awaited != "";

    /// Why nobody can come in at present. Those who haven't asked for a player take no place.
    public Refusal? Refusal => HasBegun || IsBeginning ? Network.Refusal.Begun : lobby.FreeSlot == null ? Network.Refusal.Full : null;

    /// The host has pressed "play", and somebody isn't ready yet.
    bool IsBeginning => host.Guests[0].Player.Live() is { ReadyToBegin: true };

    bool IsInPlay => lobby.World.Scenes.ActiveName == lobby.PlayScene;

    // ---- The lobby

    public void AskForPlayer(LanConnection guest, int? character) => Tell(() => lobby.OnAddPlayer(guest, character));

    public void AddPlayer(LanConnection guest)
    {
        if (guest.Player != null) return;
        if (Refusal is { } why) guest.Disconnect(why);
        if (lobby.FreeSlot is not { } slot || guest.IsOver) return;
        if ((lobby.OnCreateLobbyPlayer(guest) ?? lobby.LobbyPlayerTemplate) is not { } template) return;
        var made = Make(LanLobby.Row, template, guest, identity =>
        {
            guest.Player = identity.Object.Get<LanLobbyPlayer>();
            if (guest.Player != null) guest.Player.Slot = slot;
            lobby.TakeSlot(identity);
        });
        host.TellAbout(made);
        lobby.Enter(made);
        LanSession.Begin(made);
    }

    public void Ready(LanConnection guest)
    {
        if (Change != 0 || guest.Player.Live() is not { } player) return;
        player.ReadyToBegin = true;
        if (host.IsConnected) BeginUnlessSomebodyIsMissing();
    }

    public void Await(LanConnection guest) => guest.Deadline = lobby.World.Time.Real + SecondsToBeReady;

    /// Nobody waits for who doesn't answer.
    public void Live()
    {
        if (Change != 0 || HasBegun) return;
        foreach (var guest in host.Guests)
            if (guest is { Peer: not null, IsOver: false } && guest.Player.Live() is not { ReadyToBegin: true } && lobby.World.Time.Real >= guest.Deadline)
                host.Remove(guest, "he was never ready");
    }

    /// The host may have waited for him.
    public void Lost()
    {
        if (Change == 0 && !HasBegun && IsBeginning) BeginUnlessSomebodyIsMissing();
    }

    void BeginUnlessSomebodyIsMissing()
    {
        var all = lobby.Slots.OfType<LanLobbyPlayer>().ToArray();
        if (all.Length < lobby.MinimumPlayers)
        {
            // Or the first who comes would start a match that nobody asked for any more
            if (host.Guests[0].Player.Live() is { } alone) alone.ReadyToBegin = false;
        }
        else if (all.All(player => player.ReadyToBegin))
        {
            HasBegun = true;
            Tell(lobby.OnEveryoneReady);
        }
    }

    // ---- Scenes

    public void ChangeScene(string name)
    {
        if (!lobby.World.Scenes.Names.Contains(name))
        {
            lobby.World.Log.Warning($"The match can't go to the scene \"{name}\", which doesn't exist");
            return;
        }
        bool isLobby = name == lobby.OfflineScene;
        (awaited, Change, HasBegun) = (name, isLobby ? 0 : ++lastChange, !isLobby);
        foreach (var guest in host.Guests)
        {
            guest.IsPresent = false;
            if (isLobby && guest.Player.Live() is { } player) player.ReadyToBegin = false;
            Await(guest);
        }
        host.TellScene(Change, name);
        lobby.World.Scenes.Load(name);
    }

    public void SceneLoaded(string name)
    {
        if (name != awaited) return;
        awaited = "";
        host.Objects.NumberPlaced();
        Tell(() => lobby.OnServerSceneChanged(name));
        Tell(lobby.OnClientSceneChanged);
        host.ReportLoaded();
    }

    /// A guest may load longer than the others: he learns now what they know.
    public void Loaded(LanConnection guest, int change)
    {
        if (change != Change || IsChangingScene || guest.IsPresent) return;
        guest.IsPresent = true;
        foreach (var known in host.Objects.All)
        {
            if (known.Template != "") host.TellAbout(known, guest);
            foreach (var part in known.Parts) part.TellAgain();
        }
        if (IsInPlay && guest.Player.Live() is { } player) AddToMatch(guest, player);
    }

    void AddToMatch(LanConnection guest, LanLobbyPlayer player)
    {
        if ((lobby.OnCreateGamePlayer(guest) ?? lobby.GamePlayerTemplate) is not { } template) return;
        if (lobby.IdOf(template) is not { } id)
        {
            lobby.World.Log.Error($"The guests don't know the template {template.Name}: it wasn't registered", lobby);
            return;
        }
        var made = Make(id, template, guest, _ => { });
        Tell(() => lobby.OnSceneLoadedForPlayer(player.Object, made.Object));
        host.TellAbout(made);
        LanSession.Begin(made);
    }

    LanObject Make(string id, SceneObject template, LanConnection owner, Action<LanObject> prepare) => host.Objects.Make(() => template.Copy(), identity =>
    {
        (identity.Template, identity.Owner, identity.IsLocalPlayer) = (id, owner, owner.Peer == null);
        prepare(identity);
    }, host.Objects.NextNumber());

    void Tell(Action moment) => lobby.World.Log.Raise(moment, lobby);
}
