namespace Ferrowind.Engine.Storage;

/// What can befall a player's files.
public enum FileTrouble
{
    /// Some were damaged, but everything was there once more: at most the last change is gone.
    Restored,

    /// Something can't be read any more and begins anew.
    Lost,

    /// Changes wait until the disk takes them.
    NotSaved,

    SavedAgain,

    /// There is no place for them, so that all is gone with the program's end.
    NeverSaved,
}
