namespace Ferrowind;

/// Tells on a button how many rewards can still be doubled.
public sealed class ClaimBadge : Component
{
    /// Hidden when there are none.
    public Text number = null!;

    int shown = -1;

    protected override void OnFrame()
    {
        int claims = DataManager.Instance.Gamedata.Pending2XClaimData.pending2XClaims.Count;
        if (claims == shown) return;
        shown = claims;
        number.Value = $"{claims}";
        number.Transform.Parent!.Object.Active = claims > 0;
    }
}
