namespace Ferrowind.Tests;

public sealed class CareerTests
{
    const int Rounds = 220, FirstPart = 100;

    /// New players get something for each of their first rounds.
    [Theory]
    [InlineData("novice", 1)]
    [InlineData("middling", 2)]
    [InlineData("expert", 3)]
    public void There_is_always_something_to_play_for(string skill, int seed)
    {
        using var career = new Career(Skill.Kinds[skill], seed);
        career.Play(Rounds);
        int[] shopped = [0, .. career.GoodRounds, Rounds + 1];
        foreach (var (last, next) in shopped.Zip(shopped.Skip(1)))
            Assert.True(next - last <= (last < 2 ? 1 : last < FirstPart ? 3 : 6), $"Nothing to buy between the rounds {last} and {next}\n{career.Diary}");
        Assert.True(career.Ask(Customer.HasAllGuns), $"Some guns stay out of reach\n{career.Diary}");
    }
}
