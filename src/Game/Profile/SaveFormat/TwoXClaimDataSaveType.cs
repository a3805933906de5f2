namespace Ferrowind;

sealed class TwoXClaimDataSaveType : RecordFormat<TwoXClaimData>
{
    public override void Write(RecordWriter to, TwoXClaimData claims) => to.Write(claims.pending2XClaims);
    public override TwoXClaimData Read(RecordReader from) => new() { pending2XClaims = from.Read<List<TwoXClaim>>() };
}
