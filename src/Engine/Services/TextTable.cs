using System.Text;
using Ferrowind.Engine.Storage;

namespace Ferrowind.Engine.Services;

/// Turns the game's terms into the player's language.
public sealed class TextTable
{
    const string Preference = "language", FirstLanguage = "en";
    const string Open = "{[", Close = "]}";

    readonly World world;
    readonly List<LocalizedText> shown = [];
    TextFile? texts;

    internal TextTable(World world) => this.world = world;

    /// Asked in turn for what stands in {[NAME]}, each time that a text is translated; the first answer counts.
    public List<Func<string, string?>> Parameters { get; } = [];

    /// The language was changed.
    public event Action? Changed;

    /// A code such as "en". The choice is kept in the preferences.
    public string Language
    {
        get => Texts.code;
        set
        {
            if (value == Language || Read(value) is not { } read) return;
            texts = read;
            world.Preferences.Set(Preference, value);
            Refresh();
            world.Log.Raise(Changed);
        }
    }

    TextFile Texts => texts ??= Read(world.Preferences.GetText(Preference, FirstLanguage)) ?? Read(FirstLanguage) ?? new();

    /// Null for an unknown term.
    public string? Find(string term) => Texts.terms.TryGetValue(term, out var text) ? Fill(text) : null;

    /// An unknown term is its own text.
    public string Translate(string term) => Find(term) ?? term;

    /// So many of something. A number that wants another form of the word has it behind the term, such as "rounds1".
    public string Count(int number, string term) => $"{number} {Find($"{term}{number}") ?? Translate(term)}";

    /// Translates what is on the screen again, since a parameter has changed.
    public void Refresh()
    {
        foreach (var text in shown.ToArray()) text.Translate();
    }

    internal void Shown(LocalizedText text) => shown.Add(text);
    internal void Hidden(LocalizedText text) => shown.Remove(text);

    TextFile? Read(string language) => world.Assets.Load<TextFile>("data/texts." + language);

    string Fill(string text)
    {
        if (!text.Contains(Open, StringComparison.Ordinal)) return text;
        var filled = new StringBuilder();
        int done = 0;
        while (text.IndexOf(Open, done, StringComparison.Ordinal) is >= 0 and var start
            && text.IndexOf(Close, start, StringComparison.Ordinal) is >= 0 and var end)
        {
            filled.Append(text, done, start - done).Append(Ask(text[(start + Open.Length)..end]));
            done = end + Close.Length;
        }
        return filled.Append(text, done, text.Length - done).ToString();
    }

    string Ask(string name)
    {
        foreach (var provider in Parameters)
            if (provider(name) is { } answer) return answer;
        return "";
    }
}
