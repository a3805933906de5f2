namespace Ferrowind;

/// Lets a player go on at one computer where he left off at another, by way of a folder that both share. Without one nothing leaves this computer.
public sealed partial class PlayGameServicesManager : Component
{
    const string WaitsTerm = "ElsewhereWaits", OwnWaitsTerm = "BeforeWaits";
    const float SecondsBetweenTries = 10;

    static readonly WorldValue<PlayGameServicesManager?> instance = new();

    public SavedGamesManager savedGamesManager = null!;

    /// Somebody else plays now, he plays here for the first time, and his profile has come.
    public event Action<string>? newUserLoggedIn, firstTimeUserLoggedIn;
    public event Action? newUserDataSynced;

    /// Of the other computers, the best first.
    List<SavedGame> found = [];

    string opened = "";
    bool isDue;
    double nextTry;
    ElsewhereNews? news;

    public static PlayGameServicesManager Instance => instance.Value!;

    /// The shared folder can be used.
    public bool isUserAuthorized { get; private set; }

    /// Empty: the player shares nothing.
    public string Folder => SharedPlace.Path;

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
        SharedPlace.Compare();
        SignIn(Folder);
    }

    /// A folder that was away may be there again.
    protected override void OnFrame()
    {
        if (opened == "" || Time.Now < nextTry || GameManager.Instance != null) return;
        if (isDue && isUserAuthorized) SynchronizeDataToServer();
        else if (!isUserAuthorized && !savedGamesManager.loadingDataFromSavedGame)
        {
            nextTry = Time.Now + SecondsBetweenTries;
            SignIn(Folder);
        }
    }

    /// In the menus. Answers whether the folder can be used; until then, and if not, the former one counts.
    public void UseFolder(string path, Action<bool> answer)
    {
        if (path == "") SharedPlace.Path = path;
        SignIn(path, isThere =>
        {
            if (isThere) savedGamesManager.SaveGameData(Store.CopyForOthers(), End);
            else End(false);
        });

        void End(bool isUsable)
        {
            if (opened == path && isUsable) SharedPlace.Path = path;
            else if (opened == path) SignIn(Folder);
            answer(isUsable);
        }
    }

    /// Never during a match. What can't be sent now goes as soon as it can.
    public void SynchronizeDataToServer()
    {
        if (!isUserAuthorized || GameManager.Instance != null || Store == null || Store.loadingDataFronDisk) return;
        if (savedGamesManager.savingDataToServer || savedGamesManager.loadingDataFromSavedGame) return;
        isDue = false;
        savedGamesManager.SaveGameData(Store.CopyForOthers(), isSent =>
        {
            if (isSent) return;
            isDue = true;
            nextTry = Time.Now + SecondsBetweenTries;
        });
    }

    /// The program ends, and no match goes on any more.
    public void SendLast()
    {
        if (Folder != "") savedGamesManager.SaveLast(Folder, Store.CopyForOthers());
    }

    /// While the profile store is new, and nobody has read the profile yet. The first scenes have one each; what the first has found is still to be told.
    public void HandOver(DataManager store)
    {
        if (opened != Folder) SignIn(Folder); // it is another player's by now
        if (isUserAuthorized) found = savedGamesManager.FindOwnAhead(store.Gamedata.GamesPlayed, found);
        news = new Crossroads(savedGamesManager, store).Begin(found) ?? news;
    }

    /// The player goes on with the state that he has not had so far, or stays with the present one.
    public void Decide(ElsewhereNews question, bool isOther)
    {
        new Crossroads(savedGamesManager, Store).Decide(question, isOther);
        isDue = true;
    }

    /// For whoever shows them at once.
    public ElsewhereNews? TakeNews()
    {
        var taken = news;
        if (taken?.Other != null) Crossroads.NoteAsked();
        news = null;
        return taken;
    }

    void SignIn(string path, Action<bool>? answer = null)
    {
        (isUserAuthorized, found, opened) = (false, [], path);
        if (path == "") return;
        savedGamesManager.LoadGameData(path, (isThere, others) =>
        {
            if (path != opened) return;
            (isUserAuthorized, found) = (isThere, others);
            if (isThere && Store != null) found = savedGamesManager.FindOwnAhead(Store.Gamedata.GamesPlayed, found);
            if (Store != null && new Crossroads(savedGamesManager, Store).FindAhead(found) is { } game)
                news = new(savedGamesManager.IsOwn(game) ? OwnWaitsTerm : WaitsTerm, game.Computer);
            answer?.Invoke(isThere);
        });
    }
}
