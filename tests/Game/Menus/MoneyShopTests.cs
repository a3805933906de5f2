namespace Ferrowind.Tests;

public sealed class MoneyShopTests : IDisposable
{
    static readonly DateTime noon = new(2030, 1, 1, 12, 0, 0, DateTimeKind.Utc);

    readonly TemporaryFolder folder = new();

    public void Dispose() => folder.Dispose();

    [Fact]
    public void What_is_sold_for_diamonds_is_paid_once_and_stays()
    {
        using (var visit = Visit.Menu(folder.Path))
        {
            visit.World.Ask(() => DataManager.Instance.Gamedata.Diamond = 1500);
            visit.Click("UiFreeDiamond");
            visit.Click("UiOffersTab");
            var offers = visit.World.Ask(() => ShopOffers.Instance.offers);
            using (visit.World.Enter())
                foreach (var offer in offers.Concat(offers)) OfferTrade.Buy(offer);
            Assert.Equal(1500 - offers.Sum(offer => offer.diamonds), visit.Profile.Diamond);
        }
        using var later = Visit.Menu(folder.Path);
        Assert.True(later.World.Ask(() => ShopOffers.Instance.offers.TrueForAll(OfferTrade.Owns)));
        later.Click("UiFreeDiamond");
        later.Click("UiOffersTab");
        Assert.False(later.Sees("Price150"));
    }

    /// From an empty purse: diamonds are missing, then the cash for them, and a card brings some of it.
    [Fact]
    public void Whoever_lacks_something_is_led_to_a_way_to_get_it()
    {
        using var visit = Visit.Menu(folder.Path);
        visit.World.Ask(() => (DataManager.Instance.Gamedata.Cash, DataManager.Instance.Gamedata.Diamond) = (1800, 39));
        visit.Click("UiFreeDiamond");
        visit.Click("UiOffersTab");
        visit.Click("Price40");
        Assert.True(visit.Sees(nameof(NotEnoughDiamondPopup)));
        visit.Click("UiDoubleRewards");
        Assert.Equal((true, false), (visit.Sees(nameof(TwoXBonusPanel)), visit.Sees(nameof(NotEnoughDiamondPopup))));
        visit.Press(Key.Escape);
        visit.Click("Price40");
        visit.World.Ask(() => { DiamondExchange.Buy(ShopOffers.Instance.diamondPacks[0]); return 0; });
        visit.World.Run(0.5f);
        Assert.True(visit.Sees(nameof(NotEnoughCashPopup)));
        visit.World.Ask(() => { visit.Hub.OnFreeCashButtonClicked(); return 0; });
        visit.World.Run(6);
        Assert.Equal((2050, false, true), (visit.Profile.Cash, visit.Sees(nameof(NotEnoughCashPopup)), visit.Sees(nameof(NotEnoughDiamondPopup))));
        visit.World.Ask(() => { DiamondExchange.Buy(ShopOffers.Instance.diamondPacks[0]); return 0; });
        Assert.Equal((50, 40, false), (visit.Profile.Cash, visit.Profile.Diamond, visit.Sees(nameof(NotEnoughDiamondPopup))));
        visit.Press(Key.Escape);
        using (visit.World.Enter()) Shortage.Tell(new(Cash: 50, Gold: 1));
        Assert.True(visit.Sees(nameof(NotEnoughGoldPopup)));
        visit.Press(Key.Escape);
        Assert.False(visit.Sees(nameof(NotEnoughGoldPopup)));
    }

    [Fact]
    public void A_free_reward_comes_back_after_its_wait_whatever_the_player_does()
    {
        using (var visit = Visit.Menu(folder.Path))
        {
            visit.Click("UiFreeCash");
            visit.Click("UiWatch");
            visit.Click("Leave"); // pays nothing, and costs no wait
            visit.World.Run(6);
            Assert.Equal(0, visit.Profile.Cash);
            visit.Click("UiWatch");
            visit.World.Run(6);
            visit.Press(Key.Escape);
            visit.Click("UiWatch");
            visit.World.Run(6);
            Assert.Equal(250, visit.Profile.Cash);
        }
        foreach (var (minutes, cash) in new[] { (5, 250), (11, 500) })
        {
            using var later = new Visit(world => world.Scenes.Load(Constants.MainMenuSceneName), folder.Path, noon.AddMinutes(minutes));
            later.WaitForDashboard();
            later.Click("UiFreeCash");
            later.Click("UiWatch");
            later.World.Run(6);
            Assert.Equal(cash, later.Profile.Cash);
        }
    }

    [Fact]
    public void The_shop_leads_back_to_the_screen_that_it_covers()
    {
        using var visit = Visit.Menu();
        visit.Click("UiBattle");
        visit.Click("UiFreeGold");
        visit.Click("UiFreeCash");
        visit.Press(Key.Escape);
        Assert.Equal((false, true), (visit.Sees(nameof(InAppPurchaseUI)), visit.Sees(nameof(SelectGameMode))));
        visit.Click("UiFreeGold");
        visit.Click("UiBattle");
        Assert.Equal((false, true), (visit.Sees(nameof(InAppPurchaseUI)), visit.Sees(nameof(SelectGameMode))));
        visit.Press(Key.Escape);
        Assert.True(visit.Sees("MainMenu"));
    }

    [Fact]
    public void After_ten_rounds_a_diamond_is_offered_twice()
    {
        using var visit = Visit.Menu();
        int before = visit.Profile.Diamond;
        visit.World.Preferences.Set("gamesForBonus", 10);
        visit.Click("UiBattle");
        visit.Press(Key.Escape);
        visit.WaitUntil(() => visit.Hub.claimDiamondOfferPopup.Object.ActiveInHierarchy);
        visit.Press(Key.Escape);
        visit.Click("UiWatch");
        visit.World.Run(6);
        Assert.Equal("1 DIAMOND", visit.Hub.watchVideoRewardsPopup.watchedReward1Diamond.amount.Value);
        Assert.Equal((before + 1, 0, false),
            (visit.Profile.Diamond, visit.World.Preferences.GetInt("gamesForBonus"), visit.Sees(nameof(ClaimDiamondOfferPopup))));
    }

    /// The program ends while the card of a new level shows: before it is paid, and after.
    [Theory]
    [InlineData(1, false)]
    [InlineData(3, true)]
    public void A_new_level_is_paid_once_and_can_be_doubled_later(float seconds, bool isPaid)
    {
        int reward, cash = 0;
        using (var visit = Visit.Menu(folder.Path))
        {
            visit.World.Preferences.Set("OldLevel", 1);
            visit.World.Preferences.Set("NewLevel", 2);
            visit.World.Preferences.Save();
            reward = visit.World.Ask(() => (int)LevelDataHolder.Instance.GetLevelRewards(1).cash);
            visit.Click("UiBattle");
            visit.Press(Key.Escape);
            visit.WaitUntil(() => visit.Hub.levelUpgradePopup.Object.ActiveInHierarchy);
            // May be bought from now on.
            Assert.Contains(visit.World.Ask(() => visit.Hub.levelUpgradePopup.Object.GetAllBelow<Text>()), text => text.Value == "Longstride");
            visit.World.Run(seconds);
            using var copy = folder.CopyProfile();
            using var later = Visit.Menu(copy.Path);
            later.World.Run(5);
            cash = later.Profile.Cash;
            Assert.Equal((!isPaid, 1), (later.Sees(nameof(LevelupgradePopup)), later.Profile.Pending2XClaimData.pending2XClaims.Count));
        }
        Assert.Equal(reward, cash);
    }
}
