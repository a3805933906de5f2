namespace Ferrowind;

/// One kind of supply on the screen of the dead: how many there are, and a button that buys more.
public sealed class SupplyOffer(Consumable kind, Text count, Text price)
{
    public Consumable Kind => kind;
    public Text Count => count;

    public void Refresh()
    {
        int cost = MainMenuManager.Instance.PriceOf(kind.Id);
        (count.Value, price.Value) = ($"x {kind.Owned}", $"{cost}");
        price.Colour = DataManager.Instance.Gamedata.Cash >= cost ? Skin.Paper : Skin.Red;
    }
}
