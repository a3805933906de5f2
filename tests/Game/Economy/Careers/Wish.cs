/*
 * Lists what diamonds can still buy, each as a name, a price and the action that buys it. All()
 * leaves out what the profile owns at the moment of the call, so a list taken before a purchase is
 * out of date after it. Offers are bought directly, while soldiers and looks go through the
 * customization screen, which AmongSoldiers opens before the deal and leaves after it.
 */
namespace Ferrowind.Tests;

/// Something for diamonds that the player hasn't got yet, and the way in which the screens sell it.
sealed record Wish(string Name, int Diamonds, Action Buy)
{
    static MainMenuManager Hub => MainMenuManager.Instance;
    static PlayerItemDataContainer Owned => DataManager.Instance.Gamedata.PlayerItems;

    public static IEnumerable<Wish> All() =>
    [
        .. ShopOffers.Instance.offers.Where(offer => !OfferTrade.Owns(offer))
        .Select(offer => new Wish($"{offer.offer} {offer.weaponId}", offer.diamonds, () => OfferTrade.Buy(offer))),
        .. PlayerCombinationsHolder.Instance.players.Where(soldier => Owned.Soldier(soldier.playerCombinationId) == null)
            .Select(soldier => new Wish(soldier.name!, soldier.playerPrice, () => AmongSoldiers(screen => BuySoldier(screen, soldier)))),
        .. PlayerCombinationsHolder.Instance.textureData.Where(look => !Owned.HasClothes(look.textureId))
            .Select(look => new Wish($"look {look.textureId}", look.texturePrice, () => AmongSoldiers(screen => BuyLook(screen, look.textureId)))),
    ];

    static void AmongSoldiers(Action<PlayerCustomization> act)
    {
        Hub.OnPlayerCustomizationButtonPressed();
        act(Hub.playerCustomization);
        Hub.ReturnToDashboard();
    }

    /// <summary>
    /// The soldier's name must be among those that the next button reaches, for only a match ends
    /// the search.
    /// </summary>
    static void BuySoldier(PlayerCustomization screen, Players soldier)
    {
        while (screen.soldierName.Value != soldier.name) screen.OnNextButtonClicked();
        screen.OnBuyButtonClicked();
        screen.OnEquipButtonClicked();
    }

    static void BuyLook(PlayerCustomization screen, int look)
    {
        screen.OnClickedTextureItem(look);
        screen.OnTextureBuyButtonClicked();
    }
}
