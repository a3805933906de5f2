using static Ferrowind.Engine.Interface.Elements;
using static Ferrowind.Skin;

namespace Ferrowind;

/// What one can do about the shown weapon, the most wanted first. What doesn't apply takes no room.
public sealed class GunOffers : Component
{
    const float Great = 72, Plain = 56, Small = 44;

    Button buyButton = null!, rentButton = null!, equipButton = null!, upgradeButton = null!, freeUpgradeButton = null!;
    CardButton freeCashGold = null!;
    PriceTag gunBuyPrice = null!, gunRentPrice = null!, gunUpgradePrice = null!;
    Text freeUpgradeValue = null!, freeAmount = null!, insteadOf = null!;
    Image freePicture = null!;
    SceneObject equippedImage = null!, buyLater = null!;
    GunLock lockWeaponBuy = null!;
    CheckUpgradeTimer checkUpgradeTimer = null!;

    public static GunOffers Build(RectTransform column, GunSelectScripts shop) => column.Object.Add<GunOffers>(offers =>
    {
        float width = column.SizeDelta.X;
        offers.lockWeaponBuy = GunLock.Build(column);
        offers.buyButton = Offer("UiBuy", Great, shop.OnBuyButtonPressed, "cart");
        offers.gunBuyPrice = PriceTag.Add(offers.buyButton, ButtonKind.Primary, hasNote: true);
        offers.equipButton = Offer("UiEquip", Great, shop.OnEquipButtonPressed, "rifle", ButtonKind.Primary);
        offers.insteadOf = Note(offers.equipButton);
        offers.equippedImage = Equipped(column, Plain);
        offers.buyLater = BuyLater(column);
        offers.upgradeButton = Offer("UiUpgradeGun", Great, shop.OnUpgradeButtonPressed, "up");
        offers.gunUpgradePrice = PriceTag.Add(offers.upgradeButton, ButtonKind.Good, hasNote: true);
        offers.freeUpgradeButton = Offer("UiFreeUpgrade", Great, shop.OnUpgradeButtonPressed, "up", ButtonKind.Good);
        offers.freeUpgradeValue = Badge((RectTransform)offers.freeUpgradeButton.Transform);
        offers.checkUpgradeTimer = CheckUpgradeTimer.Build(column, shop);
        offers.rentButton = Offer("UiRentFor", Plain, shop.OnRentButtonPressed, "clock");
        offers.gunRentPrice = PriceTag.Add(offers.rentButton, ButtonKind.Plain);
        offers.freeCashGold = CardButton.Add(Offer("UiFreeCash", Small, shop.OnFreeButtonClicked, "view"), GunSelectScripts.FreeMoneyPlace, ButtonKind.Plain);
        var free = Box(Utility.GetChildOfName(offers.freeCashGold.Transform, "Content")!.Transform, "Amount", new(134, Small), default, Anchor.Right);
        offers.freePicture = Box(free, "Currency", new(36), default, Anchor.Left).Picture(null);
        offers.freeAmount = Cover(free, "Number", left: 50).Headline("", 22);

        Button Offer(string term, float height, Action clicked, string sign, ButtonKind kind = ButtonKind.Plain) =>
            PressButton(column, term, new(width, height), clicked, kind: kind, sign: sign);
    });

    public void Show(int weapon)
    {
        var (deal, next) = (GunDeal.For(weapon), GunWeaponUpgrader.Of(weapon).GetNextUpgradeParameters());
        GunSelectPanelButtons(deal);
        lockWeaponBuy.Show(weapon);
        gunBuyPrice.Show(GunTrade.PriceOf(weapon), World.Texts.Translate(GunShelf.Of(weapon) == GunShelf.Equipment ? "UiOnePiece" : "UiForGood"));
        gunRentPrice.Show(GunTrade.RentOf(weapon));
        gunUpgradePrice.Show(new(Gold: next.price), next.minutes > 0 ? $"{next.minutes} min" : World.Texts.Translate("UiAtOnce"));
        freeUpgradeValue.Value = $"{DataManager.Instance.Gamedata.FreeGunUpgrade}";
        insteadOf.Value = $"{World.Texts.Translate("UiInsteadOf")} {WeaponUpgradeDataHolder.Instance.GetWeaponUpgradeDataOf(GunSlots.InPlaceOf(weapon)).name}";
        checkUpgradeTimer.Show(weapon);
        ShowFreeMoney(weapon);
    }

    void GunSelectPanelButtons(GunDeal deal)
    {
        buyButton.Object.Active = deal.Buy;
        equipButton.Object.Active = deal.Equip;
        upgradeButton.Object.Active = deal.Upgrade;
        rentButton.Object.Active = deal.Rent;
        lockWeaponBuy.Object.Active = deal.Lock;
        equippedImage.Active = deal.Equipped;
        buyLater.Active = deal.BuyLater;
        freeUpgradeButton.Object.Active = deal.FreeUpgrade;
    }

    /// Gold for who has the gun, since upgrades cost that; cash for who doesn't.
    void ShowFreeMoney(int weapon)
    {
        bool isGold = GunTrade.Owns(weapon);
        freeCashGold.Object.Active = GunShelf.Of(weapon) != GunShelf.Premium;
        freeCashGold.Term = isGold ? "UiFreeGold" : "UiFreeCash";
        freePicture.Sprite = Assets.Load<Sprite>(isGold ? Constants.Gold : Constants.MaxCash);
        freeAmount.Value = $"+{(isGold ? DataManager.Instance.watchVideoGold : DataManager.Instance.watchVideoCash)}";
    }

    static SceneObject BuyLater(RectTransform column)
    {
        var plate = Box(column, "BuyLater", new(column.SizeDelta.X, Small));
        plate.Picture(null, Night.WithAlpha(0.85f));
        Sign(plate, "cart", 26, new(20, 0), Anchor.Left, Quiet);
        Cover(plate, "Label", left: 62, right: 10).Sentence("UiBuyLater", 16);
        return plate.Object;
    }

    static SceneObject Equipped(RectTransform column, float height)
    {
        var plate = Box(column, "Equipped", new(column.SizeDelta.X, height));
        plate.Picture(null, Night.WithAlpha(0.85f));
        Sign(plate, "tick", 34, new(16, 0), Anchor.Left, Green);
        Cover(plate, "Label", left: 62).Headline("UiEquipped", 30, Green);
        return plate.Object;
    }
}
