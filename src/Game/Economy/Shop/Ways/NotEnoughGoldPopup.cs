namespace Ferrowind;

public sealed class NotEnoughGoldPopup : NotEnoughPopup
{
    public static NotEnoughGoldPopup Build(Transform screen) =>
        Build<NotEnoughGoldPopup>(screen, "UiNotEnoughGold", Currency.Gold, EarningPage.PopupSize,
            (place, leave) => EarningPage.Build(place, Currency.Gold, leave));

    public void OpenNotEnoughGoldPopup(int price) => Open(price);
}
