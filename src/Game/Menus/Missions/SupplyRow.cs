using static Ferrowind.Engine.Interface.Elements;
using static Ferrowind.Skin;

namespace Ferrowind;

/// What one can throw or use in the next match, and a way to buy more.
public sealed class SupplyRow : Component
{
    const float Middle = -73, Room = 712, Gap = 8; // from BACK to PLAY

    static readonly Vector2 pill = new(136, 48);

    SupplyOffer[] offers = [];

    public static void Build(RectTransform place, float bottom, Supplies kinds) =>
        Box(place, nameof(SupplyRow), new(0, pill.Y), new(Middle, bottom), Anchor.Bottom).With<SupplyRow>((supplies, box) =>
        {
            var row = box.Row(Gap);
            // In the order of the shop.
            supplies.offers = [.. kinds.Explosives.OrderBy(kind => kind.Id).Append(kinds.Medkit).Select(kind => supplies.Offer(row, kind))];
            box.LocalScale = new(Math.Min(1, Room / (supplies.offers.Length * (pill.X + Gap) - Gap)));
        });

    protected override void OnEnable()
    {
        Wallet.Changed += Refresh;
        Refresh();
    }

    protected override void OnDisable() => Wallet.Changed -= Refresh;

    void Refresh()
    {
        foreach (var offer in offers) offer.Refresh();
    }

    SupplyOffer Offer(RectTransform row, Consumable kind)
    {
        var place = Box(row, kind.Picture, pill);
        place.Picture(World.Assets.Load<Sprite>("boxstock"), new(0.6f, 0.7f, 0.9f, 0.9f)).BorderScale = 0.6f;
        Box(place, "Picture", new(44), new(3, 2), Anchor.Left).Picture(Lasting(kind.Picture)).Fit = ImageFit.Cut;
        var count = Cover(place, "Count", left: 54, right: 34, bottom: 18).Sentence("", 17);
        count.Bold = true;
        Box(place, "Cash", new(18), new(52, -12), Anchor.Left).Picture(Lasting(Constants.MaxCash));
        var price = Cover(place, "Price", left: 74, right: 34, top: 24).Sentence("", 13);
        SignButton(place, "Buy", "buy", 28, () => MainMenuManager.Instance.Purchase(kind, count), new(-6, 0), Anchor.Right, ButtonKind.Good);
        return new(kind, count, price);
    }
}
