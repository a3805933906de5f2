using System.Text;

namespace Ferrowind.Engine.Interface;

/// Puts letters as they are read where that isn't the order in which they are typed: Hebrew and Arabic run to the left, Arabic ones take the shape
/// that joins their neighbours, and a short Hindi i stands before its consonant. Enough for names; longer texts know finer rules.
internal static class FarLetters
{
    const char First = '\u0590', Last = '\u097f', ShortI = '\u093f', HalfConsonant = '\u094d', Lam = '\u0644', LamWithAlef = '\ufef5', Stretch = '\u0640';

    /// In the order of the letters: how many shapes each has, alone, at a word's end, and if there are four, at its beginning and inside.
    const string Shapes = "12222424244444222244444444", LaterShapes = "4444444224";
    const char FirstShaped = '\u0621', FirstLater = '\u0641', FirstShape = '\ufe80';
    const string Alefs = "\u0622\u0623\u0625\u0627";

    static readonly Dictionary<char, (char Shape, int Count)> joined = Known();

    /// The text itself when it has no such letters.
    public static string Arrange(string text)
    {
        if (text.AsSpan().IndexOfAnyInRange(First, Last) < 0) return text;
        var arranged = new StringBuilder(text.Length);
        for (int i = 0; i < text.Length;)
        {
            int end = i;
            for (int next = i; next < text.Length && (RunsLeft(text[next]) || end > i && IsBetweenWords(text[next])); next++)
                if (RunsLeft(text[next])) end = next + 1;
            if (end > i) AddBackwards(arranged, Join(text[i..end]));
            else if (text[end++] is ShortI) arranged.Insert(StartOfSyllable(arranged), ShortI);
            else arranged.Append(text[end - 1]);
            i = end;
        }
        return arranged.ToString();
    }

    static bool RunsLeft(char letter) => letter is >= First and < '\u0900' or >= '\ufb1d' and < '\ufe00' or >= '\ufe70' and < '\ufeff';
    static bool IsBetweenWords(char letter) => letter is ' ' or '-' or '.' or '\'';

    static void AddBackwards(StringBuilder to, string word)
    {
        for (int i = word.Length - 1; i >= 0; i--) to.Append(word[i]);
    }

    static int StartOfSyllable(StringBuilder text)
    {
        int start = Math.Max(0, text.Length - 1);
        while (start >= 2 && text[start - 1] == HalfConsonant) start -= 2;
        return start;
    }

    /// Without the small signs for vowels, which names do without.
    static string Join(string typed)
    {
        string word = string.Concat(typed.Where(letter => letter is not (>= '\u064b' and <= '\u065f' or '\u0670')));
        var shaped = new StringBuilder(word.Length);
        bool isJoined = false;
        for (int i = 0; i < word.Length; i++)
        {
            char letter = word[i], next = i + 1 < word.Length ? word[i + 1] : ' ';
            if (letter == Lam && Alefs.IndexOf(next) is >= 0 and var alef)
            {
                shaped.Append((char)(LamWithAlef + alef * 2 + (isJoined ? 1 : 0)));
                isJoined = false;
                i++;
                continue;
            }
            var (shape, count) = joined.GetValueOrDefault(letter, (letter, 0));
            bool joinsNext = count == 4 && (next == Stretch || joined.GetValueOrDefault(next).Count > 1);
            shaped.Append((char)(shape + (isJoined && count > 1 ? 1 : 0) + (joinsNext ? 2 : 0)));
            isJoined = joinsNext || letter == Stretch;
        }
        return shaped.ToString();
    }

    static Dictionary<char, (char Shape, int Count)> Known()
    {
        // Letters of Persian and Urdu have their shapes elsewhere.
        var all = new Dictionary<char, (char, int)>
        {
            ['\u067e'] = ('\ufb56', 4), ['\u0679'] = ('\ufb66', 4), ['\u0686'] = ('\ufb7a', 4), ['\u0688'] = ('\ufb88', 2), ['\u0698'] = ('\ufb8a', 2),
            ['\u0691'] = ('\ufb8c', 2), ['\u06a9'] = ('\ufb8e', 4), ['\u06af'] = ('\ufb92', 4), ['\u06ba'] = ('\ufb9e', 2), ['\u06c1'] = ('\ufba6', 4),
            ['\u06be'] = ('\ufbaa', 4), ['\u06d2'] = ('\ufbae', 2), ['\u06cc'] = ('\ufbfc', 4),
        };
        char shape = FirstShape;
        foreach (var (first, shapes) in new[] { (FirstShaped, Shapes), (FirstLater, LaterShapes) })
            for (int i = 0; i < shapes.Length; i++)
            {
                all[(char)(first + i)] = (shape, shapes[i] - '0');
                shape += (char)(shapes[i] - '0');
            }
        return all;
    }
}
