using Prototype.NetworkLobby;

namespace Ferrowind;

/// Sets up the match that one hosts: its arena, and how long a round lasts.
public sealed class LANGameDataSetPanel : Component
{
    public const string RoundTime = "roundtime";
    const string PortTaken = "UiPortTaken";

    /// The arenas, whose numbers count from 1.
    public static readonly string[] words = ["RUIN", "DARKCITY", "OILFACTORY", "AFGHANISTAN", "ICEWORLD"];

    public Text roundTimeText = null!, mapNameText = null!, hostname = null!, problem = null!;
    public Image selectedMapImage = null!;

    /// One for each arena.
    public Image[] mapTiles = [];

    /// On and off.
    public Image[] autoFireStates = [];

    /// The arena that one has chosen, or that of the host whom one has joined.
    public string mapName = "";

    int _minroundtime, _maxroundtime, _currentroundtime, updateCheckerMapValue, _mapValue;
    bool autoFire = true;

    static MainMenuManager Hub => MainMenuManager.Instance;
    static UiManager Panels => UiManager.instance;
    static LobbyManager Lobby => LobbyManager.s_Singleton!;

    protected override void OnCreate()
    {
        (_minroundtime, _maxroundtime) = (UpdateChecker.DefaultRoundTime, UpdateChecker.RoundTimeOffline);
        (_currentroundtime, updateCheckerMapValue) = (UpdateChecker.DefaultRoundTime, UpdateChecker.DefaultMap);
    }

    protected override void OnEnable()
    {
        Lobby.startHostEvent += OnHostStarted;
        problem.Value = "";
        ShowRoundTime();
        ShowAutoFire();
        FillDefaultValues();
    }

    protected override void OnDisable()
    {
        if (LobbyManager.s_Singleton.Live() is { } lobby) lobby.startHostEvent -= OnHostStarted;
        Hub.UnloadResourceImage(selectedMapImage);
    }

    public void EnableInUi()
    {
        Hub.SetBackButtonPressEvent(() =>
        {
            DisableInUi();
            Panels.lanCreateJoinPanel.EnableInUi();
        }, clearAll: true);
        Object.Active = true;
    }

    public void DisableInUi() => Object.Active = false;

    public void OnHostStarted()
    {
        Panels.lanPlayerListPanel.EnableInUi();
        DisableInUi();
    }

    public void FillDefaultValues()
    {
        string name = DataManager.Instance.Gamedata.playerName.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries).FirstOrDefault("");
        hostname.Value = name.ToUpperInvariant() + "'s Host";
        _mapValue = updateCheckerMapValue;
        SetCorrectMapNumber(1);
        MapSelectButtons(_mapValue);
    }

    public void OnNextButtonClicked(string name) => StepRoundTime(name, 1);
    public void OnPreviousButtonClicked(string name) => StepRoundTime(name, -1);

    public void OnAutoFireClicked()
    {
        autoFire = !autoFire;
        ShowAutoFire();
    }

    /// Who has pressed "back" meanwhile hosts nothing, and who presses twice hosts once.
    public void OnCreateButtonClicked() => ScreenFader.Instance.StartFadeInOut(LANCreateJoinPanel.FadeIn, LANCreateJoinPanel.FadeOut, null, () =>
    {
        if (Object.Active) Create();
    });

    public void FillGameInitializationData()
    {
        var (match, advertised) = (StartData.Instance.gameStartData, StartData.Instance.broadcastData);
        (advertised.gameMode, advertised.gameName) = ($"{GameModeManager.Instance!.GameMode}", hostname.Value);
        (match.RoundTime, match.autoFire) = (_currentroundtime, autoFire);
        (advertised.AvailablePlayerCount, advertised.JoinedPlayerCount, advertised.maxPlayers) = (match.noOfPlayers - 1, 1, match.noOfPlayers);
    }

    public void PlusMapNumber(int step)
    {
        SetMapNumber(step);
        MapSelectButtons(_mapValue);
    }

    /// By its number.
    public void Choose(int map) => PlusMapNumber(map - _mapValue);

    public void MapSelectButtons(int number)
    {
        if (number < 1 || number > words.Length) return;
        MapSelectButtons(words[number - 1], received: false);
        for (int i = 0; i < mapTiles.Length; i++)
        {
            mapTiles[i].Colour = i == number - 1 ? Skin.Amber : Skin.Steel.WithAlpha(0.8f);
            Skin.Tick(mapTiles[i], i == number - 1);
        }
    }

    /// A received one is that of a joined host, and this panel doesn't show then.
    public void MapSelectButtons(string word, bool received)
    {
        if (MapHolder.Instance.maps.Find(map => map.word == word) is not { } map) return;
        mapName = word;
        Session.Instance.Mazename = map.mazeName;
        if (received) return;
        Hub.LoadSprite(selectedMapImage, map.Picture);
        mapNameText.Value = World.Texts.Translate("Ui" + map.mazeName) + " MAP";
    }

    void Create()
    {
        FillGameInitializationData();
        if (!Lobby.StartHostRequested())
        {
            problem.Value = World.Texts.Translate(PortTaken);
            return;
        }
        Hub.SetBackButtonPressEvent(() =>
        {
            Lobby.StopHostRequest();
            Lobby.discovery.StopBroadcastOrReceiving();
        }, clearAll: false);
    }

    void SetCorrectMapNumber(int step)
    {
        if (IsBarred) SetMapNumber(step);
    }

    /// Steps over arenas that the mode bars. When it bars all of them, any will do.
    void SetMapNumber(int step)
    {
        int maps = DataManager.Instance.totalMaps;
        for (int i = 0; i < maps; i++)
        {
            _mapValue += step;
            if (_mapValue > maps) _mapValue = 1;
            else if (_mapValue <= 0) _mapValue = maps;
            if (!IsBarred) return;
        }
    }

    bool IsBarred => GameModeManager.Instance?.GameMode == GameMode.SurvivalMatch && DataManager.Instance.notAllowedMapInSurvival.Contains(_mapValue);

    void StepRoundTime(string name, int step)
    {
        if (name != RoundTime) return;
        _currentroundtime += step;
        if (_currentroundtime > _maxroundtime) _currentroundtime = _minroundtime;
        else if (_currentroundtime < _minroundtime) _currentroundtime = _maxroundtime;
        ShowRoundTime();
    }

    void ShowRoundTime() => roundTimeText.Value = $"{_currentroundtime}/{_maxroundtime} min";
    void ShowAutoFire() => (autoFireStates[0].Object.Active, autoFireStates[1].Object.Active) = (autoFire, !autoFire);
}
