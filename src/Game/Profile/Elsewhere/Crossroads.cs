using System.Text.Json;

namespace Ferrowind;

/// Decides at the start from which state the player goes on, when his computers have different ones. Whichever is left lies in a file.
sealed class Crossroads(SavedGamesManager files, DataManager store)
{
    const string TakenTerm = "ElsewhereTaken", ApartTerm = "ElsewhereApart";

    /// When the other state is this computer's own, from before its files were damaged or replaced by older ones.
    const string OwnTakenTerm = "BeforeTaken", OwnApartTerm = "BeforeApart";

    /// Files with the state that was chosen, and with one that was left before the player could be asked.
    const string ChosenPreference = "savedGameChosen", LeftPreference = "savedGameLeft", LeftTermPreference = "savedGameLeftTerm";

    SavedGame Here => field ??= store.CopyForOthers() with { Past = files.Past };

    static World World => World.Current;
    static Preferences Kept => World.Preferences;

    /// Before anybody else has read the profile.
    public ElsewhereNews? Begin(List<SavedGame> found)
    {
        try
        {
            if (Read(ChosenPreference) is { } chosen)
            {
                GoOn(chosen, isDecided: true);
                Kept.Delete(ChosenPreference);
                return null;
            }
            if (FindNew(found) is { } game) return Meet(game);
            return Read(LeftPreference) is { } left
                ? new(Kept.GetText(LeftTermPreference, ApartTerm), Kept.GetText(LeftPreference), left) : null;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            World.Log.Warning($"The player goes on with what is here: {e.Message}");
            return null;
        }
    }

    /// Once is enough: the state stays in its file.
    public static void NoteAsked() => Kept.Delete(LeftPreference);

    /// The state that the next start will take.
    public SavedGame? FindAhead(List<SavedGame> found) =>
        FindNew(found) is { } game && (game.Rounds > Here.Rounds || files.IsContinuedBy(game, Here)) ? game : null;

    /// The other state takes the place of the present one as the game begins anew, since all of it has read the profile by now.
    public void Decide(ElsewhereNews question, bool isOther)
    {
        if (!isOther) files.Overrule(question.Other!);
        else
        {
            Kept.Set(ChosenPreference, question.Place);
            World.Device.Restart();
        }
    }

    /// The more rounds, the more there is to lose. With as many, nothing changes unasked: clocks are no judges.
    ElsewhereNews Meet(SavedGame game)
    {
        bool isNext = files.IsContinuedBy(game, Here) || Here.Rounds == 0;
        if (!isNext && game.Rounds <= Here.Rounds) return new(ApartTerm, Keep(game), game);
        string left = GoOn(game, isDecided: false);
        if (isNext) return new(files.IsOwn(game) ? OwnTakenTerm : TakenTerm, left);
        string term = files.IsOwn(game) ? OwnApartTerm : ApartTerm;
        Kept.Set(LeftPreference, left);
        Kept.Set(LeftTermPreference, term);
        return new(term, left, Here);
    }

    /// What another computer has and this one never had. Of two states that follow each other it is the later one.
    SavedGame? FindNew(List<SavedGame> found)
    {
        var all = found.FindAll(game => !files.Knows(game) && !game.HasSameContent(Here)
            && (game.Rounds > 0 || files.IsContinuedBy(game, Here)) && store.Read(game) != null);
        return all.Find(game => !all.Exists(other => other.Past!.Knows(game.Past!) && !game.Past!.Knows(other.Past!)));
    }

    /// Gives the file with the state that was here.
    string GoOn(SavedGame game, bool isDecided)
    {
        string left = Keep(Here);
        store.ContinueWith(game);
        files.Follow(game, isDecided);
        return left;
    }

    static SavedGame? Read(string preference)
    {
        if (!Kept.Has(preference)) return null;
        try { return SavedGame.Parse(File.ReadAllText(Kept.GetText(preference))); }
        catch (Exception e) when (e is JsonException or IOException or UnauthorizedAccessException)
        {
            World.Log.Warning($"A saved game can't be read: {e.Message}");
            Kept.Delete(preference);
            return null;
        }
    }

    /// Nothing that was played is ever lost, not even to a clock that was set back.
    static string Keep(SavedGame game)
    {
        string name = Path.Combine(World.Device.DataFolder, $"saved game {game.Time:yyyy-MM-dd HHmmss}"), text = game.ToString();
        for (int number = 1; ; number++)
        {
            string file = number == 1 ? $"{name}.json" : $"{name} {number}.json";
            if (File.Exists(file) && File.ReadAllText(file) != text) continue;
            File.WriteAllText(file, text);
            return file;
        }
    }
}
