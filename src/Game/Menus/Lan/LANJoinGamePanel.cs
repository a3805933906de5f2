using Prototype.NetworkLobby;

namespace Ferrowind;

/// The games that are heard in the network, each in a place of its own.
public sealed class LANJoinGamePanel : Component
{
    public readonly Dictionary<string, BroadcastData> broadcastResults = [];
    public readonly Dictionary<string, HostData> hosts = [];

    /// Its children are the places.
    public RectTransform searchingArea = null!;

    /// Shows while there is no game.
    public SceneObject searching = null!;

    static MainMenuManager Hub => MainMenuManager.Instance;
    static UiManager Panels => UiManager.instance;

    protected override void OnEnable() => Hub.ManageBackButton();

    public void EnableInUi()
    {
        Hub.SetBackButtonPressEvent(() =>
        {
            Panels.lanCreateJoinPanel.EnableInUi();
            DisableInUi();
        }, clearAll: true);
        Object.Active = true;
        ClearHostList();
    }

    public void DisableInUi() => Object.Active = false;

    public void ClearHostList()
    {
        foreach (var row in hosts.Values) row.Object.Destroy();
        hosts.Clear();
        broadcastResults.Clear();
        searching.Active = true;
    }

    public void EnableHostList() => searchingArea.Object.Active = true;

    /// For who has joined a host: shows his lobby.
    public void EnablePlayerList()
    {
        if (broadcastResults.GetValueOrDefault(LobbyManager.s_Singleton!.Address) is { } joined && MapHolder.Instance.Find(joined.mazeName) is { } map)
            Panels.lanGameDataSetPanel.MapSelectButtons(map.word, received: true);
        Panels.lanPlayerListPanel.EnableInUi();
        DisableInUi();
    }

    public void OnServerDetected(string senderAddress, string text)
    {
        if (BroadcastData.DeserializeBroadcastData(text.Trim()) is not { } heard) return;
        if (broadcastResults.TryGetValue(senderAddress, out var known) && (known.gameName, known.mazeName) == (heard.gameName, heard.mazeName))
        {
            if (known.AvailablePlayerCount != heard.AvailablePlayerCount) known.AvailablePlayerCount = heard.AvailablePlayerCount;
            if (known.JoinedPlayerCount != heard.JoinedPlayerCount) known.JoinedPlayerCount = heard.JoinedPlayerCount;
            hosts[senderAddress].isSignalGetting = true;
            return;
        }
        RemoveFromHostList(senderAddress); // he has begun another match
        if (FreePlace() is { } place) Add(place, senderAddress, heard);
    }

    public void RemoveFromHostList(string senderAddress)
    {
        if (!hosts.Remove(senderAddress, out var row)) return;
        broadcastResults.Remove(senderAddress);
        row.Object.Destroy();
        searching.Active = hosts.Count == 0;
        LightFirst();
    }

    void Add(RectTransform place, string address, BroadcastData heard)
    {
        var row = HostRow.Build(place, heard);
        (row.ipAddress, row.gameMode) = (address, GameModeManager.GetGameModeBy(heard.gameMode));
        row.OnJoinedValueChanged(heard.JoinedPlayerCount);
        row.OnAvailableValueChanged(heard.AvailablePlayerCount);
        heard.joinedValueChanged += row.OnJoinedValueChanged;
        heard.availbleValueChanged += row.OnAvailableValueChanged;
        (broadcastResults[address], hosts[address]) = (heard, row);
        searching.Active = false;
        LightFirst();
    }

    void LightFirst()
    {
        var first = hosts.Values.FirstOrDefault();
        foreach (var row in hosts.Values) row.shine.Active = row == first;
    }

    /// The first one, if there is any.
    RectTransform? FreePlace()
    {
        var taken = hosts.Values.Select(row => row.Transform.Parent!);
        return (RectTransform?)Enumerable.Range(0, searchingArea.Count).Select(i => searchingArea[i]).Except(taken).FirstOrDefault();
    }
}
