namespace Ferrowind;

public sealed class TwoXClaimData
{
    public List<TwoXClaim> pending2XClaims = [];
}
