namespace Ferrowind.Engine.Network;

/// On the host: who is in the lobby, who is ready, and in which scene all are to meet.
sealed class Gathering(LanHost host, LanLobby lobby)
{
    string awaited = "";
    int lastChange;

    /// The number of the present scene; 0 in the lobby.
    public int Change { get; private set; }
    public bool HasBegun { get; private set; }
    public bool IsChangingScene => awaited != "";

    bool IsInPlay => lobby.World.Scenes.ActiveName == lobby.PlayScene;

    // ---- The lobby

    public void AskForPlayer(LanConnection guest, int? character) => Tell(() => lobby.OnAddPlayer(guest, character));

    public void AddPlayer(LanConnection guest)
    {
        if (guest.Player != null || lobby.FreeSlot is not { } slot) return;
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
        var all = lobby.Slots.Where(p => p != null).ToArray();
        if (all.Length >= lobby.MinimumPlayers && all.All(p => p!.ReadyToBegin))
        {
            HasBegun = true;
            Tell(lobby.OnEveryoneReady);
        }
        else if (guest.Peer == null) player.ReadyToBegin = false; // or the first who comes would start a match that nobody asked for any more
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
