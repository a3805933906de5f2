using static Ferrowind.Engine.Interface.Elements;
using static Ferrowind.Skin;

namespace Ferrowind;

/// What one can throw or use in the next match, and a way to buy more.
public sealed class SupplyRow : Component
{
    const float Middle = -73, Gap = 8;

    static readonly Vector2 pill = new(136, 48);

    SupplyOffer[] offers = [];

    static MainMenuManager Hub => MainMenuManager.Instance;

    public static void Build(RectTransform place, float bottom) =>
        Box(place, nameof(SupplyRow), new(0, pill.Y), new(Middle, bottom), Anchor.Bottom).With<SupplyRow>((supplies, box) =>
        {
            var row = box.Row(Gap);
            supplies.offers =
            [
                supplies.Offer(row, Constants.Grenade, () => Hub.fragGrenade, text => Hub.OnGrenadePurchase(text)),
                supplies.Offer(row, Constants.Smokebomb, () => Hub.sb, text => Hub.OnSmokeBombPurchase(text)),
                supplies.Offer(row, Constants.Flashbomb, () => Hub.fb, text => Hub.OnFlashBombPurchase(text)),
                supplies.Offer(row, Constants.Soundwave, () => Hub.sw, text => Hub.OnSoundWavePurchase(text)),
                supplies.Offer(row, Constants.MedKit, () => Hub.medkit, text => Hub.OnMedKitPurchase(text)),
            ];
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

    SupplyOffer Offer(RectTransform row, string picture, Func<Consumable> kind, Func<Text, bool> purchase)
    {
        var place = Box(row, picture, pill);
        place.Picture(World.Assets.Load<Sprite>("boxstock"), new(0.6f, 0.7f, 0.9f, 0.9f)).BorderScale = 0.6f;
        Box(place, "Picture", new(44), new(3, 2), Anchor.Left).Picture(Lasting(picture));
        var count = Cover(place, "Count", left: 54, right: 34, bottom: 18).Sentence("", 17);
        count.Bold = true;
        Box(place, "Cash", new(18), new(52, -12), Anchor.Left).Picture(Lasting(Constants.MaxCash));
        var price = Cover(place, "Price", left: 74, right: 34, top: 24).Sentence("", 13);
        SignButton(place, "Buy", "buy", 28, () => purchase(count), new(-6, 0), Anchor.Right, ButtonKind.Good);
        return new(kind, count, price);
    }
}
