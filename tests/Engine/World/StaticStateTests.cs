using System.Text.RegularExpressions;

namespace Ferrowind.Tests;

public sealed class StaticStateTests
{
    [Fact]
    public void Only_what_can_change_is_found()
    {
        var found = StaticState.ChangeableFields(typeof(Statics).Assembly).Where(name => name.Contains(nameof(Statics)));
        Assert.Equal(["Counter", "<Instance>k__BackingField", "Fired", "Names", "Open"], found.Select(name => name[(name.LastIndexOf('.') + 1)..]));
    }

#pragma warning disable CS0067, CS0169, CS0649, CA1823, CA2211, IDE0044 // fields to be looked at, not used
    static class Statics
    {
        const int Most = 5;
        static readonly Vector3 Push = new(1, 2, 3);
        static readonly string[] Words = ["a"];
        static readonly Row[] Table = [new("a", 1)];
        static readonly IReadOnlyDictionary<string, Row> ByName = new Dictionary<string, Row>();
        static readonly Regex Digits = new("[0-9]+");
        static readonly Func<int, int> Twice = i => i * 2;
        static readonly WorldValue<int> Score = new();

        static int Counter;
        static object? Instance { get; set; }
        static event Action? Fired;
        static readonly List<string> Names = [];
        static readonly Setting Open = new();
    }

    sealed record Row(string Name, float Price);

    sealed class Setting
    {
        public int Value;
    }
}
