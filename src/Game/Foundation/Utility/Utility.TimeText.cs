namespace Ferrowind;

public static partial class Utility
{
    /// Minutes and seconds, at least two digits each. The action gets both numbers.
    public static void SetTimeInText(int value, Text textView, Action<int, int>? extraAction = null, string? preText = null, string? postText = null)
    {
        int minutes = value / 60, seconds = value % 60;
        textView.Value = $"{preText}{minutes:00}:{seconds:00}{postText}";
        extraAction?.Invoke(minutes, seconds);
    }
}
