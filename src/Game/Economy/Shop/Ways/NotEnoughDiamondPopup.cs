namespace Ferrowind;

/// Diamonds can also be bought, right here.
public sealed class NotEnoughDiamondPopup : NotEnoughPopup
{
    public static NotEnoughDiamondPopup Build(Transform screen) =>
        Build<NotEnoughDiamondPopup>(screen, "UiNotEnoughDiamonds", Currency.Diamonds, new(1080, 600), (place, _) => DiamondPage.Build(place));

    public void OpenNotEnoughDiamondPopup(int price) => Open(price);
}
