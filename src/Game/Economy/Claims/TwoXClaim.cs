namespace Ferrowind;

/// A reward that the player may still double. Several may wait for the same mission, which pays less when it is replayed.
public record struct TwoXClaim
{
    public TwoXClaimType claimType;

    /// The mission, the level or the round that it was for.
    public int completedClaimNumber;

    public int cash, gold, diamond, exp;

    public readonly Money Reward => new(cash, gold, diamond, exp);
}
