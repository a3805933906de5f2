namespace Ferrowind;

/// Which changes of which computers have gone into a state. So one that goes on from another is told from one that doesn't know it, whatever the clocks say.
public sealed record Ancestry
{
    /// The computer that has changed it last.
    public required string By { get; init; }

    /// How many changes of each computer.
    public required Dictionary<string, int> Changes { get; init; }

    /// The other state is this one, or lies before it.
    public bool Knows(Ancestry other) => Changes.GetValueOrDefault(other.By) >= other.Changes.GetValueOrDefault(other.By, int.MaxValue);

    public Ancestry ChangedBy(string computer, int number) => new() { By = computer, Changes = new(Changes) { [computer] = number } };

    /// The same state, which from now on stands for the other one, too.
    public Ancestry InPlaceOf(Ancestry? other) => other == null ? this : this with
    {
        Changes = Changes.Concat(other.Changes).GroupBy(change => change.Key)
            .ToDictionary(changes => changes.Key, changes => changes.Max(change => change.Value)),
    };
}
