namespace Ferrowind;

/// Reads and writes the shared folder while the game goes on.
public sealed class SavedGamesManager : Component
{
    const int IdLength = 8;

    SavedGameFolder? folder;

    /// What the others can know of this computer.
    SavedGame? shared;

    public bool savingDataToServer { get; private set; }
    public bool loadingDataFromSavedGame { get; private set; }

    /// When the others last heard of this computer.
    public DateTime LastShared => shared?.Time ?? default;

    /// Answers whether the folder can be used, and with the saved games of the other computers, the best first.
    public void LoadGameData(string path, Action<bool, List<SavedGame>> answer)
    {
        loadingDataFromSavedGame = true;
        var opened = folder = new(path, $"{Environment.MachineName} {World.Device.UniqueId[..IdLength]}", World.Log);
        (SavedGame? Own, List<SavedGame> Others) found = (null, []);
        Work(() => found = opened.Read(), isDone =>
        {
            if (opened != folder) return;
            loadingDataFromSavedGame = false;
            shared = found.Own;
            answer(isDone, found.Others);
        });
    }

    /// Nothing is written when nothing has changed: the latest file counts.
    public void SaveGameData(SavedGame game, Action<bool>? answer = null)
    {
        savingDataToServer = true;
        var (place, last) = (folder!, shared);
        bool isNew = false;
        Work(() =>
        {
            isNew = last == null || !game.HasSameContent(last);
            if (isNew) place.Write(game.ToString());
        }, isDone =>
        {
            savingDataToServer = false;
            if (isDone && isNew && place == folder) shared = game;
            answer?.Invoke(isDone);
        });
    }

    /// Goes on as the computer whose saved game was taken.
    public void Follow(SavedGame game) => shared = game;

    /// The others forget this computer.
    public void DeleteGameData()
    {
        if (folder is not { } place) return;
        shared = null;
        Work(place.Delete, _ => { });
    }

    void Work(Action work, Action<bool> done)
    {
        var (dispatcher, log) = (World.Dispatcher, World.Log);
        Task.Run(() =>
        {
            bool isDone = false;
            try
            {
                work();
                isDone = true;
            }
            catch (Exception e) { log.Warning($"The folder for saved games can't be used: {e.Message}"); }
            dispatcher.Run(() => done(isDone));
        });
    }
}
