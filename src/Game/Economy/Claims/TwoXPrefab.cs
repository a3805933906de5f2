using static Ferrowind.Engine.Interface.Elements;
using static Ferrowind.Skin;

namespace Ferrowind;

/// One reward that can still be doubled.
public sealed class TwoXPrefab : Component
{
    const float Height = 52;

    /// The number of the round, mission or level.
    public Text eventName = null!;
    public Text expText = null!, cashText = null!, goldText = null!, diamondText = null!;

    TwoXClaim claim;

    public static TwoXPrefab Build(RectTransform list)
    {
        var row = Box(list, nameof(TwoXPrefab), new(680, Height));
        row.Picture(null, Steel.WithAlpha(0.35f));
        return row.With<TwoXPrefab>((shown, _) =>
        {
            shown.eventName = Box(row, "eventName", new(60, Height), new(16, 0), Anchor.Left).Headline("", 28, Quiet);
            var amounts = Box(row, "Amounts", new(0, 38), new(80, 0), Anchor.Left).Row(gap: 10);
            amounts.Pivot = Anchor.Left;
            (shown.expText, shown.cashText, shown.goldText, shown.diamondText) = Rewards(amounts, 38);
            PressButton(row, "UiDouble", new(140, 40), shown.On2XClaimButtonClicked, new(-10, 0), Anchor.Right, ButtonKind.Good, sign: "view");
        });
    }

    public void SetUi(TwoXClaim claim)
    {
        this.claim = claim;
        eventName.Value = $"{claim.completedClaimNumber}";
        TwoXBonusPanel.Show(expText, claim.exp);
        TwoXBonusPanel.Show(cashText, claim.cash);
        TwoXBonusPanel.Show(goldText, claim.gold);
        TwoXBonusPanel.Show(diamondText, claim.diamond);
    }

    public void On2XClaimButtonClicked()
    {
        var (hub, chosen) = (MainMenuManager.Instance, claim);
        hub.videoNotAvailablePopup.WatchOrRetry(() => hub.twoXBonusPanel.Claim(chosen), "2xBonus_LU");
    }
}
