namespace Ferrowind;

/// The small operations that many components share; one file for each subject.
public static partial class Utility
{
    /// The first instance wins: the object of a later one is destroyed. A second call for the winner destroys its own object.
    public static void InitializeSingleton<T>(WorldValue<T?> instance, T script, bool dontDestroyOnLoad) where T : Component
    {
        if (instance.Value != null)
        {
            script.Object.Destroy();
            return;
        }
        instance.Value = script;
        if (dontDestroyOnLoad) script.Object.KeepAcrossScenes();
    }
}
