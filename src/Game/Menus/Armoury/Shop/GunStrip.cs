using System.Globalization;
using static Ferrowind.Engine.Interface.Elements;
using static Ferrowind.Skin;

namespace Ferrowind;

/// The shown weapon among those beside it on the shelf, with what each needs: a level, money, or nothing any more.
public sealed class GunStrip : Component
{
    const string Silhouettes = "MaskGun/";
    const int Places = 5;
    const float Gap = 10;

    static readonly Vector2 size = new(88, 62);

    readonly Image[] frames = new Image[Places], pictures = new Image[Places];
    readonly Text[] hints = new Text[Places];

    int[] weapons = [];

    public static float Width => Places * (size.X + Gap) - Gap;

    public static GunStrip Build(RectTransform parent, Vector2 at, Action<int> choose) =>
        Box(parent, nameof(GunStrip), new(Width, size.Y), at, Anchor.Bottom).With<GunStrip>((strip, row) =>
        {
            for (int i = 0; i < Places; i++)
            {
                int place = i;
                var tile = Box(row, $"Place{i}", size, new(i * (size.X + Gap), 0), Anchor.Left);
                strip.frames[i] = tile.Surface(colour: Steel);
                Cover(tile, "Plate", 2, 2, 2, 2).Picture(null, Night.WithAlpha(0.92f));
                strip.pictures[i] = Cover(tile, "Gun", 6, 18, 6, 4).Picture(null);
                strip.pictures[i].Fit = ImageFit.Whole;
                strip.hints[i] = Box(tile, "Hint", new(size.X - 8, 18), new(0, 3), Anchor.Bottom).Headline("", 16, align: TextAlign.Centre);
                tile.Clicks(() => choose(strip.weapons[place]));
            }
        });

    public void Show(int weapon)
    {
        weapons = GunShelf.Of(weapon)!.Around(weapon, Places);
        for (int i = 0; i < weapons.Length; i++)
        {
            frames[i].Colour = weapons[i] == weapon ? Amber : Steel;
            Enlarge(frames[i], weapons[i] == weapon);
            pictures[i].Sprite = weapons[i] == DataManager.Instance.medkitId
                ? SignOf("medkit") : Assets.Load<Sprite>(Silhouettes + weapons[i].ToString(CultureInfo.InvariantCulture));
            pictures[i].Colour = GunDeal.For(weapons[i]).Lock ? Quiet : Paper;
            (hints[i].Value, hints[i].Colour) = HintFor(weapons[i]);
        }
    }

    (string, Colour) HintFor(int weapon)
    {
        var deal = GunDeal.For(weapon);
        if (deal.Equipped) return (World.Texts.Translate("UiEquipped"), Green);
        var terms = WeaponUpgradeDataHolder.Instance.GetWeaponUpgradeDataOf(weapon).weaponUnlockParameters;
        if (deal.Lock) return ($"{World.Texts.Translate("UiLevel")} {terms.fixedLevel}", Quiet);
        if (!deal.Buy) return (World.Texts.Translate("UiOwned"), Paper);
        var price = GunTrade.PriceOf(weapon);
        return (Currency.Format(price.Cash + price.Diamonds), Wallet.Has(price) ? Amber : Quiet);
    }
}
