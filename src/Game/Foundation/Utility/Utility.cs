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

    /// Halves round away from zero.
    public static int RoundToNearestInt(float value) => (int)(value < 0 ? value - 0.5 : value + 0.5);

    public static bool IsInBetween(int value, int min, int max, bool minmaxInclusive) =>
        minmaxInclusive ? value >= min && value <= max : value > min && value < max;
    public static bool IsInBetween(float value, float min, float max, bool minmaxInclusive) =>
        minmaxInclusive ? value >= min && value <= max : value > min && value < max;
}
