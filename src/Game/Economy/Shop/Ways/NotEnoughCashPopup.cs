namespace Ferrowind;

public sealed class NotEnoughCashPopup : NotEnoughPopup
{
    public static NotEnoughCashPopup Build(Transform screen) =>
        Build<NotEnoughCashPopup>(screen, "UiNotEnoughCash", Currency.Cash, EarningPage.PopupSize,
            (place, leave) => EarningPage.Build(place, Currency.Cash, leave));

    public void OpenNotEnoughCashPopup(int price) => Open(price);
}
