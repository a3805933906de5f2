namespace Ferrowind;

/// Names and lines from other games may hold anything.
static class WrittenByOthers
{
    /// Without breaks, and cut to what there is room for.
    public static string OneLine(this string text, int longest) => string.Concat(text.Where(letter => !char.IsControl(letter)).Take(longest));
}
