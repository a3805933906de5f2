using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using Ferrowind.Tests.Arenas;

namespace Ferrowind.Tests.Content;

/// What is built has notes beside it, written by content/sources/artkit/notes.py: what each task has used, with marks of that, and what it made.
public sealed class ArtRules
{
    const string Notes = "../built/notes/", Sources = "../sources/", Step = " > ";

    [Fact]
    public void Nothing_is_older_than_what_it_is_made_from()
    {
        using var found = new Findings();
        var marks = new Dictionary<string, string>();
        foreach (string task in Directory.GetFiles(Path.Combine(Row.Folder, Notes)).Select(Path.GetFileNameWithoutExtension).Order()!)
        {
            var note = Row.File(Notes + task);
            var changed = Changed(note["scripts"], ScriptMark)
                .Concat(Changed(note["data"], DataMark)).Concat(note["made"].Texts.Where(file => !Row.IsBuilt(file)));
            found.Expect(!changed.Any(), $"{task.Replace('_', ' ')} is old: {string.Join(", ", changed)}");
        }
        found.Advise("content/sources/build.py makes anew what is old. Where the change alters nothing of it, \"build.py --keep SUBJECT TASK\" says so.");

        IEnumerable<string> Changed(Row used, Func<string, string> mark) =>
            used.Fields.Where(part => (marks.TryGetValue(part.Name, out string? now) ? now : marks[part.Name] = mark(part.Name)) != part.Value.Text)
                .Select(part => part.Name);
    }

    /// The same however its lines end.
    static string ScriptMark(string name)
    {
        string path = Path.Combine(Row.Folder, Sources, name);
        return File.Exists(path) ? Mark([.. File.ReadAllBytes(path).Where(letter => letter != '\r')]) : "";
    }

    static string DataMark(string part)
    {
        var steps = part.Split(Step);
        var value = Row.File(Path.GetFileNameWithoutExtension(steps[0]));
        string[]? fields = null;
        foreach (var step in steps.Skip(1).Select(step => step.Split('=')))
        {
            if (step.Length > 1) value = value.List.FirstOrDefault(row => row[step[0]].Text == step[1]);
            else if (value.List.Length > 0 || step[0].Contains(' ', StringComparison.Ordinal)) fields = step[0].Split(' ');
            else value = value[step[0]];
        }
        return Mark(Encoding.UTF8.GetBytes(Plain(value, fields)));
    }

    static string Plain(Row value, string[]? fields = null) =>
        value.List is { Length: > 0 } rows ? $"[{string.Concat(rows.Select(row => Plain(row, fields) + ","))}]"
        : value.Fields.Any()
            ? $"{{{string.Concat((fields ?? value.Names).Where(name => !value[name].IsNone).Select(name => $"{name}:{Plain(value[name])},"))}}}"
        : value.IsNumber ? Math.Round(value.Number * 1e6).ToString(CultureInfo.InvariantCulture)
        : value.Text;

    static string Mark(byte[] text) => Convert.ToHexStringLower(SHA256.HashData(text))[..12];
}
