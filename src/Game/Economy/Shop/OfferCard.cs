using static Ferrowind.Engine.Interface.Elements;
using static Ferrowind.Skin;

namespace Ferrowind;

/// Shows in the place of an offer's price that the player has it already.
public sealed class OfferCard : Component
{
    SceneObject price = null!, owned = null!;
    Image picture = null!;
    ShopOffer offer;

    public static void Build(RectTransform card, ShopOffer offer, Image picture, Vector2 size, Vector2 at) => card.With<OfferCard>((shown, _) =>
    {
        (shown.offer, shown.picture) = (offer, picture);
        shown.price = PriceButton(card, new(Diamonds: offer.diamonds), size, () => OfferTrade.Buy(offer), at, Anchor.BottomRight).Object;
        var mark = Box(card, "Owned", size, at, Anchor.BottomRight);
        Sign(mark, "tick", size.Y * 0.6f, default, Anchor.Left, Green);
        Cover(mark, "Label", left: size.Y * 0.7f).Headline("UiOwned", size.Y * 0.6f, Green);
        shown.owned = mark.Object;
    });

    protected override void OnEnable()
    {
        Wallet.Changed += Refresh;
        Refresh();
    }

    protected override void OnDisable() => Wallet.Changed -= Refresh;

    void Refresh()
    {
        bool has = OfferTrade.Owns(offer);
        (price.Active, owned.Active) = (!has, has);
        picture.Colour = Colour.White.WithAlpha(has ? 0.5f : 1);
    }
}
