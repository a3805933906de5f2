using static Ferrowind.Skin;

namespace Ferrowind;

/// Diamonds can also be bought, right here.
public sealed class NotEnoughDiamondPopup : NotEnoughPopup
{
    static readonly Vector2 size = new(1080, 600), doubleSize = new(270, 50);

    public static NotEnoughDiamondPopup Build(Transform screen) =>
        Build<NotEnoughDiamondPopup>(screen, "UiNotEnoughDiamonds", Currency.Diamonds, size, (place, leave) =>
        {
            DiamondPage.Build(place);
            var button = PressButton(place.Parent!, "UiDoubleRewards", doubleSize, ShowDoubleRewards, new(30, 28), Anchor.BottomLeft, sign: "gift");
            WaitingBadge.Build((RectTransform)button.Transform, () => TwoXBonusPanel.Waiting);

            void ShowDoubleRewards() => EarningPage.ShowDoubleRewards(leave);
        });

    public void OpenNotEnoughDiamondPopup(int price) => Open(price);
}
