namespace Ferrowind.Engine.Network;

/// Brings players together for a local match and takes them from scene to scene. The game derives from it;
/// an override calls the base, which does the layer's own step.
public abstract class LanLobby : Component
{
    internal const int MostPlayers = 16;

    /// The text of the template for lobby players.
    internal const string Row = "LobbyPlayer";

    [NotCopied] readonly LanLobbyPlayer?[] slots = new LanLobbyPlayer?[MostPlayers];
    [NotCopied] readonly Dictionary<string, SceneObject> templates = [];
    [NotCopied] readonly Dictionary<ushort, Action<LanConnection>> answers = [];

    /// Where the host is found.
    public string Address { get; set; } = "127.0.0.1";
    /// 0 lets the host take any free one, and tells it here.
    public int Port
    {
        get => World.Lan.Port;
        set => World.Lan.Port = value;
    }
    public string OfflineScene { get; set; } = "LobbyScene";
    /// Guests follow their host into no other.
    public string PlayScene { get; set; } = "";
    public int MinimumPlayers { get; set; } = 2;
    public int MaximumPlayers { get; set; } = 5;
    /// A guest asks for his player as soon as he is connected.
    public bool AutoCreatePlayer { get; set; } = true;
    /// The guest has reported his scene by himself.
    public bool ClientLoadedScene { get; set; }
    public SceneObject? LobbyPlayerTemplate { get; set; }
    public SceneObject? GamePlayerTemplate { get; set; }

    /// The lobby's players by their slots; free ones are null.
    public IReadOnlyList<LanLobbyPlayer?> Slots
    {
        get
        {
            for (int i = 0; i < slots.Length; i++) slots[i] = slots[i].Live();
            return slots;
        }
    }

    /// What the host is told when this game asks for its player.
    protected internal virtual int? CharacterId => null;

    internal int? FreeSlot => Slots.Take(MaximumPlayers).ToList().IndexOf(null) is >= 0 and var free ? free : null;

    /// All games give the same templates the same texts.
    public void RegisterTemplate(string id, SceneObject template) => templates[id] = template;

    /// Ends what still runs. False when another game on this computer has the port.
    public bool StartHost() => World.Lan.Host(this);
    /// A host who doesn't take part. His guests gather, but only a player can begin the match.
    public bool StartServer() => World.Lan.Host(this, takesPart: false);
    public void StartClient() => World.Lan.Join(this);
    public void StopHost() => World.Lan.Stop<LanHost>(this);
    public void StopClient() => World.Lan.Stop<LanGuest>(this);

    /// Takes all games of the match to another scene.
    public void ChangeServerScene(string name) => World.Lan.AsHost(this)?.ChangeScene(name);

    /// From the host to a guest, without any content.
    protected void Send(LanConnection to, ushort kind) => World.Lan.AsHost(this)?.Send(to, kind);
    /// What this game does when its host sends that kind.
    protected void Handle(ushort kind, Action<LanConnection> action) => answers[kind] = action;

    // ---- On the host

    protected internal virtual void OnHostStarted() { }

    /// Makes the lobby player of a guest, who may have told his character.
    protected internal virtual void OnAddPlayer(LanConnection from, int? extra) => World.Lan.AsHost(this)?.AddPlayer(from);

    /// The template, of which the layer makes the copy. None: LobbyPlayerTemplate.
    protected internal virtual SceneObject? OnCreateLobbyPlayer(LanConnection connection) => null;

    /// The template, of which the layer makes the copy. None: GamePlayerTemplate.
    protected internal virtual SceneObject? OnCreateGamePlayer(LanConnection connection) => null;

    /// The guests see the game player where he stands after this.
    protected internal virtual void OnSceneLoadedForPlayer(SceneObject lobbyPlayer, SceneObject gamePlayer) { }

    /// Comes whenever a player has become ready and no one is missing.
    protected internal virtual void OnEveryoneReady() { }
    protected internal virtual void OnServerSceneChanged(string name) { }

    // ---- On every guest, the host included

    /// Enters the lobby, reports the scene and asks for a player.
    protected internal virtual void OnClientConnected(LanConnection host)
    {
        foreach (var player in Slots.OfType<LanLobbyPlayer>().ToArray())
        {
            player.ReadyToBegin = false;
            player.OnEnterLobby();
        }
        if (ClientLoadedScene) return;
        World.Lan.ReportLoaded();
        if (AutoCreatePlayer) World.Lan.AskForPlayer(CharacterId);
    }

    protected internal virtual void OnClientSceneChanged() { }

    /// The host has ended the match, or thrown this guest out. The layer stops the client afterwards.
    protected internal virtual void OnClientDisconnected() { }

    /// 1: the line was lost, 2: the host wasn't reached, 3: the match is full, 4: it has begun, 5: another version. The layer stops the client afterwards.
    protected internal virtual void OnClientError(int code) { }

    // ---- For the layer

    internal bool Answer(ushort kind, LanConnection from)
    {
        if (!answers.TryGetValue(kind, out var action)) return false;
        World.Log.Raise(action, from, this);
        return true;
    }

    internal string? IdOf(SceneObject template) => templates.FirstOrDefault(known => ReferenceEquals(known.Value, template)).Key;

    /// Rows of the lobby have no place in the world.
    internal SceneObject Copy(string id, Vector3 position, Quaternion rotation)
    {
        if (templates.TryGetValue(id, out var template)) return template.Copy(position, rotation);
        return id == Row && LobbyPlayerTemplate is { } row ? row.Copy() : throw new BadFrameException("unknown template");
    }

    internal void TakeSlot(LanObject identity)
    {
        if (identity.Object.Get<LanLobbyPlayer>() is not { } player) return;
        if (player.Slot >= MostPlayers) throw new BadFrameException("no such slot");
        slots[player.Slot] = player;
        identity.Object.KeepAcrossScenes();
    }

    internal void Enter(LanObject identity)
    {
        if (identity.Object.Get<LanLobbyPlayer>() is { } player) World.Log.Raise(player.OnEnterLobby, player);
    }

    internal void Empty()
    {
        foreach (var player in Slots.OfType<LanLobbyPlayer>().ToArray()) player.Object.DestroyNow();
    }
}
