/*
 * Cuts the fraction before the whole-number overload writes the time: 59.9 becomes 59.
 */
namespace Ferrowind;

public static partial class Utility
{
    public static void SetTimeInText(float value, Text textView, Action<int, int>? extraAction = null, string? preText = null, string? postText = null) =>
        SetTimeInText((int)value, textView, extraAction, preText, postText);
}
