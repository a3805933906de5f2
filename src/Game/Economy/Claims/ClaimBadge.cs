using static Ferrowind.Engine.Interface.Elements;

namespace Ferrowind;

/// Tells on a button how many rewards can still be doubled.
public sealed class ClaimBadge : Component
{
    /// Hidden when there are none.
    public Text number = null!;

    int shown = -1;

    public static void Build(RectTransform button) => button.With<ClaimBadge>((badge, _) => badge.number = Skin.Badge(button));

    protected override void OnFrame()
    {
        int claims = DataManager.Instance.Gamedata.Pending2XClaimData.pending2XClaims.Count;
        if (claims == shown) return;
        shown = claims;
        number.Value = $"{claims}";
        number.Transform.Parent!.Object.Active = claims > 0;
    }
}
