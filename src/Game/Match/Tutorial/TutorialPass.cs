namespace Ferrowind;

/// Lets one into the training, which is closed at all other times.
public static partial class TutorialPass
{
    const string Tutorial = "Tutorial", NewTutorial = "NewTutorial", Done = "TrainingDone";
    const int Closed = 1, Over = 2;

    static Preferences Kept => World.Current.Preferences;

    public static bool IsOpen => Kept.GetInt(Tutorial) == 0;

    /// Only the first one pays.
    public static bool WasDone => Kept.GetInt(Done) != 0;

    public static void Open() => Set(0, 0);
    public static void Close() => Set(Closed, Over);
    public static void RememberDone() => Kept.Set(Done, 1);

    static void Set(int tutorial, int newTutorial)
    {
        Kept.Set(Tutorial, tutorial);
        Kept.Set(NewTutorial, newTutorial);
    }
}
