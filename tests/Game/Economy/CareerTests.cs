namespace Ferrowind.Tests;

public sealed class CareerTests
{
    const int Rounds = 220, FirstPart = 100, WaitsForEachLongOne = 20;

    /// New players get something for each of their first rounds. Later one long wait may be chance, and another mission moves it elsewhere;
    /// what a player notices is when they come often, or when half an evening brings him nothing, and long after that a whole one.
    [Theory]
    [InlineData("novice", 1)]
    [InlineData("middling", 2)]
    [InlineData("expert", 3)]
    public void There_is_always_something_to_play_for(string skill, int seed)
    {
        using var career = new Career(Skill.Kinds[skill], seed);
        career.Play(Rounds);
        int[] shopped = [0, .. career.GoodRounds, Rounds + 1];
        List<string> waits = [];
        bool isFelt = false;
        foreach (var (last, next) in shopped.Zip(shopped.Skip(1)))
        {
            var (usual, longest) = last < 2 ? (1, 1) : last < FirstPart ? (3, Career.RoundsAnEvening / 2) : (6, Career.RoundsAnEvening);
            if (next - last <= usual) continue;
            waits.Add($"between the rounds {last} and {next}, {career.EndOfWait(next)}");
            isFelt |= next - last > longest;
        }
        Assert.True(!isFelt && waits.Count <= shopped.Length / WaitsForEachLongOne, $"""
            Nothing to buy for too long: {string.Join("; ", waits)}.
            Lower these prices, or let missions.json, levels.json or gifts.json give more of that money.
            {career.Diary}
            """);
        Assert.True(career.Ask(Customer.HasAllGuns), $"Some guns stay out of reach: they cost too much cash in weapons.json\n{career.Diary}");
    }
}
