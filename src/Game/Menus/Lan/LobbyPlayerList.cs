using Ferrowind;

namespace Prototype.NetworkLobby;

/// The players in the lobby, each with a row.
public sealed class LobbyPlayerList : Component
{
    public PlayerSeats places = null!;

    readonly List<LobbyPlayer> _players = [];

    /// Somebody came or went, or looks different.
    public event Action? changed;

    /// In the order in which they came.
    public IReadOnlyList<LobbyPlayer> Players => _players;

    protected override void OnEnable() => ClearList();

    /// The rows take themselves off the list.
    public void ClearList()
    {
        for (int i = 0; i < places.content.Count; i++) places.content[i].Object.Destroy();
    }

    public void AddPlayer(LobbyPlayer row, bool isLocalPlayer, bool updateBroadcast)
    {
        if (_players.Contains(row)) return;
        _players.Add(row);
        if (_players.Count >= DataManager.Instance.minPlayersToJoinInLan) Panel.EnableReadyButton();
        Renumber();
        if (!isLocalPlayer && updateBroadcast) TellNumber();
        row.Transform.SetParent(places.content, keepWorld: false);
    }

    public void RemovePlayer(LobbyPlayer row)
    {
        if (!_players.Remove(row)) return;
        if (_players.Count < DataManager.Instance.minPlayersToJoinInLan) Panel.EnableReadyButton();
        TellNumber();
        Renumber();
    }

    public void ShowLooks() => changed?.Invoke();

    void Renumber()
    {
        for (int i = 0; i < _players.Count; i++) _players[i].SetNumber(i + 1);
        places.LightCircleImage(_players.Count);
        changed?.Invoke();
    }

    void TellNumber() => LobbyManager.s_Singleton.Live()?.PlayerConnectedOrDisconnected(_players.Count);

    static LANPlayerListPanel Panel => UiManager.instance.lanPlayerListPanel;
}
