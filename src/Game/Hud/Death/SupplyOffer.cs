namespace Ferrowind;

/// One kind of supply on the screen of the dead: how many there are, and a button that buys more.
public sealed class SupplyOffer(Func<Consumable> find, Text count, Text price)
{
    public Text Count => count;

    public void Refresh()
    {
        var kind = find();
        int cost = MainMenuManager.Instance.PriceOf(kind.Id);
        (count.Value, price.Value) = ($"x {kind.Owned}", $"{cost}");
        price.Colour = DataManager.Instance.Gamedata.Cash >= cost ? Skin.Paper : Skin.Red;
    }
}
