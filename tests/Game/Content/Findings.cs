namespace Ferrowind.Tests.Content;

/// Collects all that is wrong, so that one run of a check names every gap.
sealed class Findings : IDisposable
{
    readonly List<string> problems = [];
    string advice = "";

    public void Expect(bool ok, string problem)
    {
        if (!ok) problems.Add(problem);
    }

    /// What to do about them.
    public void Advise(string how) => advice = $"\n{how}";

    public void Same<T>(string what, IEnumerable<T> have, IEnumerable<T> want)
    {
        var missing = string.Join(", ", want.Except(have));
        var extra = string.Join(", ", have.Except(want));
        Expect(missing == "" && extra == "", $"{what}: missing {missing}; too many {extra}");
    }

    public void Unique<T>(string what, IEnumerable<T> values)
    {
        var twice = string.Join(", ", values.GroupBy(v => v).Where(g => g.Count() > 1).Select(g => g.Key));
        Expect(twice == "", $"{what} twice: {twice}");
    }

    public void Dispose() => Assert.True(problems.Count == 0, string.Join('\n', problems) + advice);
}
