using Ferrowind;

namespace Prototype.NetworkLobby;

/// The players in the lobby, each with a row and a light. All lights have the colour of their number.
public sealed class LobbyPlayerList : Component
{
    const float FreeSeat = 0.3f;
    const string Lights = "GUI/MultiPlayer/PlayerList", Off = "white";

    static readonly string[] colours = ["red", "pink", "orange", "yellow", "blue", "lblue", "lgreen", "green"];

    public Image[] lightImage = [];

    /// The places of the lights; free ones are dim.
    public CanvasGroup[] seats = [];
    public Text number = null!;

    /// Holds the rows.
    public RectTransform content = null!;

    readonly List<LobbyPlayer> _players = [];
    Atlas? gameDataLoad;

    /// Somebody came or went.
    public event Action? changed;

    /// In the order in which they came.
    public IReadOnlyList<LobbyPlayer> Players => _players;

    protected override void OnEnable()
    {
        gameDataLoad = AtlasManager.Instance.LoadAtlasAtPath(Lights);
        CircleSprite(0, Off, Off);
        ClearList();
    }

    protected override void OnDisable()
    {
        AtlasManager.Instance.RemoveAtlas(Lights);
        gameDataLoad = null;
    }

    /// The rows take themselves off the list.
    public void ClearList()
    {
        for (int i = 0; i < content.Count; i++) content[i].Object.Destroy();
    }

    public void AddPlayer(LobbyPlayer row, bool isLocalPlayer, bool updateBroadcast)
    {
        if (_players.Contains(row)) return;
        _players.Add(row);
        if (_players.Count >= DataManager.Instance.minPlayersToJoinInLan) Panel.EnableReadyButton();
        Renumber();
        if (!isLocalPlayer && updateBroadcast) TellNumber();
        row.Transform.SetParent(content, keepWorld: false);
    }

    public void RemovePlayer(LobbyPlayer row)
    {
        if (!_players.Remove(row)) return;
        if (_players.Count < DataManager.Instance.minPlayersToJoinInLan) Panel.EnableReadyButton();
        TellNumber();
        Renumber();
    }

    public void LightCircleImage(int count)
    {
        if (count >= 1 && count <= colours.Length) CircleSprite(count, colours[count - 1], Off);
    }

    void CircleSprite(int count, string colour, string white)
    {
        for (int i = 0; i < lightImage.Length; i++)
        {
            gameDataLoad?.AssignSprite(lightImage[i], i < count ? colour : white);
            seats[i].Alpha = i < count ? 1 : FreeSeat;
        }
    }

    void Renumber()
    {
        for (int i = 0; i < _players.Count; i++) _players[i].SetNumber(i + 1);
        LightCircleImage(_players.Count);
        number.Value = $"{_players.Count}/{lightImage.Length}";
        changed?.Invoke();
    }

    void TellNumber() => LobbyManager.s_Singleton.Live()?.PlayerConnectedOrDisconnected(_players.Count);

    static LANPlayerListPanel Panel => UiManager.instance.lanPlayerListPanel;
}
