namespace Ferrowind;

sealed class TwoXClaimSaveType : RecordFormat<TwoXClaim>
{
    public override void Write(RecordWriter to, TwoXClaim claim)
    {
        to.Write(claim.claimType);
        to.Write(claim.completedClaimNumber);
        to.Write(claim.cash);
        to.Write(claim.gold);
        to.Write(claim.diamond);
        to.Write(claim.exp);
    }

    public override TwoXClaim Read(RecordReader from) => new()
    {
        claimType = from.Read<TwoXClaimType>(),
        completedClaimNumber = from.Read<int>(),
        cash = from.Read<int>(),
        gold = from.Read<int>(),
        diamond = from.Read<int>(),
        exp = from.Read<int>(),
    };
}
