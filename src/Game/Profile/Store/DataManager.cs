namespace Ferrowind;

/// The profile store: it owns the one profile, loads it when it is first needed, and saves it with all that is kept beside it.
/// (The DataManager of a match is StartData.)
public sealed partial class DataManager : Component
{
    const string gameDataString = "gamedata";

    static readonly WorldValue<DataManager?> instance = new();
    static readonly WorldValue<Action?> gameDataSaving = new();

    GameData? gamedata;

    /// Every scene of the game has one; null only before the first.
    public static DataManager Instance => instance.Value!;

    /// For those who keep something beside the profile: saved now, it is there together with the profile.
    public static event Action? GameDataSaving
    {
        add => gameDataSaving.Value += value;
        remove => gameDataSaving.Value -= value;
    }

    public GameData Gamedata => gamedata ?? LoadOrCreate();

    /// When the game was last played. Makes no profile for a newcomer.
    public bool WasSoundOn => Quietly(() => LoadData<GameData>(gameDataString, true)) is not { gameSettings.sfxOn: false };

    /// What a profile reports while it is being made is no change.
    public bool loadingDataFronDisk { get; private set; }

    protected override void OnCreate()
    {
        if (Instance != null) return;
        instance.Value = this;
        PlayGameServicesManager.Instance?.HandOver(this);
    }

    public void SaveGameData(bool compulsary) => SaveDataProcess(compulsary);

    /// During a match only what is compulsory is saved; the rest waits for the next save.
    public void SaveDataProcess(bool compulsary)
    {
        if (GameManager.Instance != null && !compulsary) return;
        using var _ = World.Saves.Together();
        OnSaveGameDataEvent();
        SaveData(Gamedata, gameDataString, true);
    }

    /// Saves what lies beside the profile, without the profile.
    public void OnSaveGameDataEvent()
    {
        using var _ = World.Saves.Together();
        gameDataSaving.Value?.Invoke();
        Gamedata.SavePlayerItemData();
        Gamedata.SaveNewVariables();
    }

    GameData LoadOrCreate() => gamedata = Quietly(() =>
    {
        if (LoadData<GameData>(gameDataString, true) is not { } saved) return NewGameData();
        saved.Initialize(initName: false);
        return saved;
    });

    GameData NewGameData()
    {
        var data = new GameData();
        data.Initialize(initName: true);
        data.gameSettings.regionCode = GetAutomaticRegion();
        return data;
    }

    T Quietly<T>(Func<T> make)
    {
        loadingDataFronDisk = true;
        try { return make(); }
        finally { loadingDataFronDisk = false; }
    }
}
