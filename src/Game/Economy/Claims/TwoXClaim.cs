namespace Ferrowind;

/// A reward that the player may still double. Two for the same thing are equal, whatever they pay.
public record struct TwoXClaim
{
    public TwoXClaimType claimType;

    /// The mission, the level or the round that it was for.
    public int completedClaimNumber;

    public int cash, gold, diamond, exp;

    public readonly bool Equals(TwoXClaim other) => claimType == other.claimType && completedClaimNumber == other.completedClaimNumber;
    public override readonly int GetHashCode() => HashCode.Combine(claimType, completedClaimNumber);
}
