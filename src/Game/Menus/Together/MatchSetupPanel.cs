namespace Ferrowind;

/// Sets up a match for others to join: its arena, and how long a round lasts.
public abstract class MatchSetupPanel : Component
{
    public const string RoundTime = "roundtime";

    public Text roundTimeText = null!, mapNameText = null!, hostname = null!, problem = null!;
    public LocalizedText mode = null!;
    public Image selectedMapImage = null!;
    public Slider roundTimeSlider = null!;

    /// One for each arena.
    public Image[] mapTiles = [];

    int _minroundtime, _maxroundtime, _updateCheckerMapValue, _mapValue;

    /// The arenas, whose numbers count from 1.
    public abstract IReadOnlyList<string> Words { get; }

    protected static MainMenuManager Hub => MainMenuManager.Instance;
    protected static UiManager Panels => UiManager.instance;

    protected abstract int LongestRound { get; }
    protected int Minutes { get; private set; }

    protected override void OnCreate()
    {
        (_minroundtime, _maxroundtime) = (UpdateChecker.DefaultRoundTime, LongestRound);
        (Minutes, _updateCheckerMapValue) = (UpdateChecker.DefaultRoundTime, UpdateChecker.DefaultMap);
        (roundTimeSlider.Max, roundTimeSlider.Min) = (_maxroundtime, _minroundtime);
        roundTimeSlider.Transform.Parent!.Object.Active = _maxroundtime > _minroundtime;
        roundTimeSlider.Changed += minutes =>
        {
            Minutes = (int)minutes;
            ShowRoundTime();
        };
    }

    protected override void OnEnable()
    {
        problem.Value = "";
        mode.Term = $"Ui{GameModeManager.Instance!.GameMode}";
        ShowRoundTime();
        FillDefaultValues();
    }

    public void EnableInUi()
    {
        Hub.SetBackButtonPressEvent(() =>
        {
            DisableInUi();
            OpenEntrance();
        }, clearAll: true);
        Object.Active = true;
    }

    public void DisableInUi() => Object.Active = false;

    public void FillDefaultValues()
    {
        hostname.Value = FirstName.ToUpperInvariant() + "'s Host";
        _mapValue = _updateCheckerMapValue;
        SetCorrectMapNumber(1);
        MapSelectButtons(_mapValue);
    }

    public void OnNextButtonClicked(string name) => StepRoundTime(name, 1);
    public void OnPreviousButtonClicked(string name) => StepRoundTime(name, -1);

    public abstract void OnCreateButtonClicked();

    /// The page from which one has come.
    protected abstract void OpenEntrance();

    public void PlusMapNumber(int step)
    {
        SetMapNumber(step);
        MapSelectButtons(_mapValue);
    }

    /// By its number.
    public void Choose(int map) => PlusMapNumber(map - _mapValue);

    public void MapSelectButtons(int number)
    {
        if (number < 1 || number > Words.Count) return;
        MapSelectButtons(Words[number - 1], received: false);
        for (int i = 0; i < mapTiles.Length; i++)
        {
            mapTiles[i].Colour = i == number - 1 ? Skin.Amber : Skin.Steel.WithAlpha(0.8f);
            Skin.Tick(mapTiles[i], i == number - 1);
        }
    }

    /// A received one is that of a match set up by somebody else, and this panel doesn't show then.
    public void MapSelectButtons(string word, bool received)
    {
        if (MapHolder.Instance.maps.Find(map => map.word == word) is not { } map) return;
        Session.Instance.Mazename = map.mazeName;
        if (received) return;
        selectedMapImage.Load(map.Picture);
        mapNameText.Value = World.Texts.Translate("Ui" + map.mazeName) + " MAP";
    }

    protected static string FirstName => DeadInformationPanel.FirstWord(DataManager.Instance.Gamedata.playerName.Trim());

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

    bool IsBarred => GameModeManager.Instance?.ChosenRules is { CanPlayerOpenGate: true } && DataManager.Instance.notAllowedMapInSurvival.Contains(_mapValue);

    void StepRoundTime(string name, int step)
    {
        if (name != RoundTime) return;
        Minutes += step;
        if (Minutes > _maxroundtime) Minutes = _minroundtime;
        else if (Minutes < _minroundtime) Minutes = _maxroundtime;
        ShowRoundTime();
    }

    void ShowRoundTime()
    {
        roundTimeText.Value = $"{Minutes}/{_maxroundtime} min";
        roundTimeSlider.Value = Minutes;
    }
}
