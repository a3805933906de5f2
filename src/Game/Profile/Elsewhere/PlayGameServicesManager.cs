namespace Ferrowind;

/// Lets a player go on at one computer where he left off at another, by way of a folder that both share. Without one nothing leaves this computer.
public sealed class PlayGameServicesManager : Component
{
    const string FolderPreference = "savedGameFolder", TakenTerm = "ElsewhereTaken", WaitsTerm = "ElsewhereWaits";

    static readonly WorldValue<PlayGameServicesManager?> instance = new();

    public SavedGamesManager savedGamesManager = null!;

    /// Somebody else plays now, he plays here for the first time, and his profile has come.
    public event Action<string>? newUserLoggedIn, firstTimeUserLoggedIn;
    public event Action? newUserDataSynced;

    /// Of the other computers, the best first.
    List<SavedGame> found = [];

    string opened = "";
    bool isDue;

    /// What the player should know, and where to look.
    (string Term, string Place)? news;

    public static PlayGameServicesManager Instance => instance.Value!;

    /// The shared folder can be used.
    public bool isUserAuthorized { get; private set; }

    /// Empty: the player shares nothing.
    public string Folder => World.Preferences.GetText(FolderPreference);

    static DataManager Store => DataManager.Instance;

    public static void Build(SceneBuilder scene) => scene.AddOnce("SavedGames", place =>
    {
        place.KeepAcrossScenes();
        var files = place.Add<SavedGamesManager>();
        place.Add<PlayGameServicesManager>(manager => manager.savedGamesManager = files);
    });

    protected override void OnCreate()
    {
        instance.Value ??= this;
        DataManager.DataChanged += () => isDue = true;
        DataManager.GameDataSaving += () => isDue = true;
        newUserLoggedIn += _ => Store.ClearGameData();
        newUserDataSynced += () => Store.SetUserData();
        firstTimeUserLoggedIn += _ => isDue = true;
        SignIn();
    }

    protected override void OnFrame()
    {
        if (isDue) SynchronizeDataToServer();
    }

    /// In the menus. Answers whether the folder can be used; if not, the former one counts.
    public void UseFolder(string path, Action<bool> answer)
    {
        string former = Folder;
        World.Preferences.Set(FolderPreference, path);
        SignIn(isThere =>
        {
            if (isThere) savedGamesManager.SaveGameData(Store.CopyForOthers(), End);
            else End(false);
        });

        void End(bool isUsable)
        {
            if (!isUsable && Folder == path)
            {
                World.Preferences.Set(FolderPreference, former);
                SignIn();
            }
            answer(isUsable);
        }
    }

    /// Never during a match. What can't be sent now goes as soon as it can.
    public void SynchronizeDataToServer()
    {
        if (!isUserAuthorized || GameManager.Instance != null || Store == null || Store.loadingDataFronDisk) return;
        if (savedGamesManager.savingDataToServer || savedGamesManager.loadingDataFromSavedGame) return;
        savedGamesManager.SaveGameData(Store.CopyForOthers());
        isDue = false;
    }

    /// While the profile store is new, and nobody has read the profile yet.
    public void HandOver(DataManager store)
    {
        if (opened != Folder) SignIn(); // it is another player's by now
        if (found.Find(IsAhead) is not { } game) return;
        try
        {
            string former = KeepFormer(store.CopyForOthers());
            store.ContinueWith(game);
            savedGamesManager.Follow(game);
            news = (TakenTerm, former);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            World.Log.Warning($"The saved game of {game.Computer} was not taken: {e.Message}");
        }
    }

    public bool TryTakeNews(out string term, out string place)
    {
        (term, place) = news ?? ("", "");
        news = null;
        return term != "";
    }

    public void OnNewUserLoggedIn(string userId) => newUserLoggedIn?.Invoke(userId);
    public void OnFirstTimeUserLoggedIn(string userId) => firstTimeUserLoggedIn?.Invoke(userId);
    public void OnNewUSerDataSynced() => newUserDataSynced?.Invoke();

    void SignIn(Action<bool>? answer = null)
    {
        (isUserAuthorized, found, opened) = (false, [], Folder);
        if (opened == "") return;
        string path = opened;
        savedGamesManager.LoadGameData(path, (isThere, others) =>
        {
            if (path != opened) return;
            (isUserAuthorized, found) = (isThere, others);
            if (Store != null && found.Find(IsAhead) is { } game) news = (WaitsTerm, game.Computer);
            answer?.Invoke(isThere);
        });
    }

    bool IsAhead(SavedGame game) =>
        game.IsAheadOf(Store.Gamedata.GamesPlayed, savedGamesManager.LastShared) && !game.HasSameContent(Store.CopyForOthers()) && Store.Read(game) != null;

    /// Nothing that was played is ever lost.
    string KeepFormer(SavedGame game)
    {
        string file = Path.Combine(World.Device.DataFolder, $"saved game {game.Time:yyyy-MM-dd HHmmss}.json");
        File.WriteAllText(file, game.ToString());
        return file;
    }
}
