namespace Ferrowind.Fights;

/// One round that is to be played.
readonly record struct RoundPlan(Group Group, string Arena, int Seed)
{
    public override string ToString() => $"{Group.Player} in {Arena}, {Group.Mode}, seed {Seed}";
}
