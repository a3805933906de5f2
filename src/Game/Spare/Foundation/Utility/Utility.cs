/*
 * Rounds numbers and tests whether they lie in a range.
 */
namespace Ferrowind;

public static partial class Utility
{
    /// Halves round away from zero.
    public static int RoundToNearestInt(float value) => (int)(value < 0 ? value - 0.5 : value + 0.5);

    /// <summary>
    /// The flag governs both bounds: 5 lies in 1 to 5 only when it is true.
    /// </summary>
    public static bool IsInBetween(int value, int min, int max, bool minmaxInclusive) =>
        minmaxInclusive ? value >= min && value <= max : value > min && value < max;

    /// <summary>
    /// NaN is never in between.
    /// </summary>
    public static bool IsInBetween(float value, float min, float max, bool minmaxInclusive) =>
        minmaxInclusive ? value >= min && value <= max : value > min && value < max;
}
