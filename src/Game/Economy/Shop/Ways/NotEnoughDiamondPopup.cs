using static Ferrowind.Engine.Interface.Elements;
using static Ferrowind.Skin;

namespace Ferrowind;

/// Diamonds can also be bought, right here.
public sealed class NotEnoughDiamondPopup : NotEnoughPopup
{
    public static NotEnoughDiamondPopup Build(Transform screen) => Build<NotEnoughDiamondPopup>(screen, "UiNotEnoughDiamonds", Currency.Diamonds, new(1080, 600), (place, leave) =>
    {
        DiamondPage.Build(place);
        var button = PressButton(place.Parent!, "UiDoubleRewards", new(270, 50), () => EarningPage.ShowDoubleRewards(leave), new(30, 28), Anchor.BottomLeft, sign: "gift");
        ClaimBadge.Build((RectTransform)button.Transform);
    });

    public void OpenNotEnoughDiamondPopup(int price) => Open(price);
}
