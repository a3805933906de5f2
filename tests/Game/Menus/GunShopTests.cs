/*
 * Tests how the gun shop sells, rents, lends and upgrades guns, by running the menu and comparing
 * the player's profile with what the screen shows. Most tests open the shop through InShop, act by
 * clicks or through Do, and let time pass with World.Run. A restart is a second Visit.Menu on the
 * same folder, with a start time from At, and the earlier visit is closed or killed before it.
 * Kill drops what a visit writes while closing, so such a test sees just what had been saved by
 * then.
 */
namespace Ferrowind.Tests;

public sealed class GunShopTests : IDisposable
{
    const int Rookie = 0, MK18 = 4, Longstride = 1, Nightcap = 22, Paperweight = 24, Sundial = 9, Bluecrest = 10, Grenade = 29, Shield = 40, Bow = 45;

    /// <summary>
    /// Holds the saved profile, so a test that starts the game twice passes the same path both
    /// times. xUnit makes a new instance for each test case, which keeps one test's profile away
    /// from the next.
    /// </summary>
    readonly TemporaryFolder folder = new();

    public void Dispose() => folder.Dispose();

    /// <summary>
    /// Both go through static instances, so the tests use them inside Ask, Do or WaitUntil and read
    /// visit.Profile elsewhere.
    /// </summary>
    static GunSelectScripts Shop => MainMenuManager.Instance.gunSelectScript;
    static GameData Profile => DataManager.Instance.Gamedata;

    /// <summary>
    /// The words name the flags of the deal that must be true. Longstride shows the border: at
    /// level 1 it can be rented but is locked, and at level 2 buying takes the place of the lock.
    /// </summary>
    [Theory]
    [InlineData(1, Longstride, "rent lock")]
    [InlineData(2, Longstride, "buy rent")]
    [InlineData(1, 26, "lock")] // four levels ahead
    [InlineData(1, Rookie, "equipped upgrade")]
    [InlineData(1, MK18, "equip upgrade")]
    [InlineData(1, Bow, "buy")]
    [InlineData(1, Grenade, "buy")]
    public void One_is_offered_what_one_can_have(int level, int weapon, string offered)
    {
        using var visit = InShop();
        visit.World.Ask(() => Profile.Level = level);
        var deal = visit.World.Ask(() => GunDeal.For(weapon));
        (bool, string)[] all =
            [(deal.Buy, "buy"), (deal.Equip, "equip"), (deal.Equipped, "equipped"), (deal.Upgrade, "upgrade"), (deal.Rent, "rent"), (deal.Lock, "lock")];
        // Both sides are sorted, so the order of the words doesn't matter, but a flag that is true
        // without being named fails the test as well.
        Assert.Equal(offered.Split(' ').Order(), all.Where(part => part.Item1).Select(part => part.Item2).Order());
    }

    [Fact]
    public void The_dashboard_recommends_a_gun_as_soon_as_a_gift_has_paid_for_it()
    {
        using var visit = Visit.Menu();
        // The level stays at 2 from here on, so it is the payment alone that changes the label.
        visit.Ask(() => Profile.Level = 2);
        Assert.Equal("From level", visit.Reads("Until"));
        Do(visit, () => Wallet.Pay(new(Cash: 10000)));
        Assert.Equal("Yours for", visit.Reads("Until"));
    }

    [Fact]
    public void One_walks_round_past_all_guns_but_those_that_are_only_given()
    {
        using var visit = InShop();
        // The walk is a ring that doesn't follow the numbers. Back from Rookie (0) comes Bluecrest
        // (10), because Sundial (9) is passed over until the profile owns it; after that it lies
        // between the two.
        visit.Click("previous");
        Assert.Equal(Bluecrest, visit.Ask(() => Shop.gunId));
        Do(visit, () => Profile.Unlockgun.AddOrUpdate(Sundial));
        visit.Click("next");
        Assert.Equal(Sundial, visit.Ask(() => Shop.gunId));
        visit.Click("next");
        Assert.Equal(Rookie, visit.Ask(() => Shop.gunId));
    }

    [Fact]
    public void A_bought_gun_waits_until_one_takes_it_along()
    {
        // The gun costs 900, so 899 is one short: the refused purchase must leave the money
        // untouched, and one more coin makes the same click succeed.
        using var visit = InShop(cash: 899, level: 3);
        visit.Click("UiSecondary");
        visit.Click("next");
        visit.Click("UiBuy");
        Assert.Equal((true, 899), (visit.Sees(nameof(NotEnoughCashPopup)), visit.Profile.Cash));
        visit.Press(Key.Escape);
        visit.Ask(() => Profile.Cash = 900);
        visit.Click("UiBuy");
        // Buying takes the money and unlocks Paperweight, but Nightcap stays equipped until the
        // player says otherwise.
        Assert.Equal((0, Nightcap, true), (visit.Profile.Cash, visit.Profile.equipedSecondaryGunId, visit.Profile.Unlockgun.Contains(Paperweight)));
        // The button is looked for below the purchase panel, so another one of the same name can't
        // be hit. Single fails unless there is exactly one.
        Do(visit, () => Shop.afterGunPurchasePanel.Object.GetAllBelow<Button>().Single(button => button.Object.Name == "UiEquip").Click());
        // The gun is the player's own, so preEquipedSecondaryGunId changes too. After a rental
        // that field keeps the earlier gun.
        Assert.Equal((Rookie, Paperweight, Paperweight),
            (visit.Profile.equipedPrimaryGunId, visit.Profile.equipedSecondaryGunId, visit.Profile.preEquipedSecondaryGunId));
        Assert.False(visit.Sees(nameof(AfterGunPurchase)));
    }

    [Fact]
    public void The_way_to_more_money_leads_back_to_the_gun()
    {
        using var visit = InShop();
        visit.Click("next");
        visit.Click("UiFreeGold");
        // The first Escape closes just the money shop and must uncover the gun shop; the second
        // leads on to the main menu.
        visit.Press(Key.Escape);
        Assert.Equal((true, false, false), (visit.Sees(nameof(GunSelectScripts)), visit.Sees(nameof(InAppPurchaseUI)), visit.Sees("MainMenu")));
        visit.Press(Key.Escape);
        Assert.Equal((false, true), (visit.Sees(nameof(GunSelectScripts)), visit.Sees("MainMenu")));
    }

    [Fact]
    public void Premium_guns_cost_diamonds_and_the_shield_takes_the_second_place()
    {
        using var visit = InShop();
        // Exactly the price of the shield, as the balance of 0 at the end shows.
        visit.Ask(() => Profile.Diamond = 60);
        visit.Click("UiPremium");
        Assert.Equal(Shield, visit.Ask(() => Shop.gunId));
        visit.Click("UiBuy");
        visit.Press(Key.Escape);
        visit.Click("UiEquip");
        Assert.Equal((0, Rookie, Shield), (visit.Profile.Diamond, visit.Profile.equipedPrimaryGunId, visit.Profile.equipedSecondaryGunId));
    }

    /// The gun shop lies below, and must not go on selling what the player has bought above it.
    [Fact]
    public void A_gun_bought_in_the_shop_for_money_is_there_when_one_comes_back()
    {
        using var visit = InShop();
        // Enough for the shield, so a missing buy button at the end can't be put down to a lack of
        // diamonds.
        visit.Ask(() => Profile.Diamond = 60);
        visit.Click("UiPremium");
        visit.Click("UiFreeDiamond");
        visit.Click("UiOffersTab");
        Do(visit, () => OfferTrade.Buy(ShopOffers.Instance.offers.Find(offer => offer.weaponId == Shield)));
        // Its picture: the stand is covered.
        Assert.True(visit.Ask(() => Shop.afterGunPurchasePanel.Object.GetAllBelow<Image>().Any(image => image.Object.Name == "Gun")));
        // One Escape for the purchase panel, one for the money shop under it.
        visit.Press(Key.Escape);
        visit.Press(Key.Escape);
        Assert.Equal((true, false), (visit.Sees("UiEquip"), visit.Sees("UiBuy")));
    }

    [Fact]
    public void Free_gold_for_an_upgrade_comes_back_after_its_wait()
    {
        using (var visit = InShop())
        {
            visit.Click("UiFreeCash");
            visit.World.Run(6);
            visit.Press(Key.Escape);
            // The first three characters are the minutes and the colon, so the check doesn't hang
            // on the exact second. The wait of ten minutes has just begun, and the next click must
            // therefore bring no gold: it stays at 50.
            Assert.Equal("09:", visit.Ask(() => Shop.offers.Object.GetAllBelow<CardButton>().Single().Object.GetBelow<Text>()!.Value)[..3]);
            visit.Click("UiFreeCash");
            visit.World.Run(6);
            Assert.Equal(50, visit.Profile.Gold);
        }
        // Eleven minutes past noon lies beyond the wait, which has to outlast the restart, and the
        // second 50 make 100.
        using var later = Visit.Menu(folder.Path, At(minutes: 11));
        later.Click("UiWeapons");
        later.Click("UiFreeCash");
        later.World.Run(6);
        Assert.Equal(100, later.Profile.Gold);
    }

    /// Two rents in one place, and a restart in between: the first gun comes back in the end.
    [Fact]
    public void A_rented_gun_is_tried_at_once_and_goes_back_after_ten_minutes_whatever_happens()
    {
        using (var visit = InShop(cash: 300, level: 3))
        {
            Rent(visit, Longstride);
            Assert.Equal((220, Longstride, Rookie), (visit.Profile.Cash, visit.Profile.equipedPrimaryGunId, visit.Profile.preEquipedPrimaryGunId));
            // Sets the two rentals a minute apart, so that the later visit can see the first end
            // while the second still runs.
            visit.World.Run(60);
            Rent(visit, 12);
            Assert.Equal(12, visit.Profile.equipedPrimaryGunId);
            Kill(visit);
        }
        using (var later = Visit.Menu(folder.Path, At(minutes: 9)))
        {
            // The rentals cost 80 and 220, which uses up the 300. At nine minutes both still run,
            // and the first has about a minute left, well within the 90 seconds of the wait.
            Assert.Equal((0, 2, 12), (later.Profile.Cash, later.Profile.RentgunsList.Count, later.Profile.equipedPrimaryGunId));
            later.WaitUntil(() => Profile.RentgunsList.Count == 1, 90);
            // The end of the first rental must not take the second gun out of the player's hand.
            Assert.Equal((12, false), (later.Profile.equipedPrimaryGunId, later.Profile.Unlockgun.Contains(Longstride)));
        }
        using var end = Visit.Menu(folder.Path, At(minutes: 30));
        end.World.Run(1);
        // Both rentals ended while the game was closed. Rookie returns, not Longstride, which was
        // in hand when gun 12 was rented but is gone itself.
        Assert.Equal((0, Rookie, false), (end.Profile.RentgunsList.Count, end.Profile.equipedPrimaryGunId, end.Profile.Unlockgun.Contains(12)));
    }

    /// Not one that is never sold, or that the player's level doesn't allow yet.
    [Theory]
    [InlineData(Longstride, 3, true)]
    [InlineData(Longstride, 1, false)]
    [InlineData(28, 50, false)]
    public void A_lent_gun_tells_when_one_can_buy_it(int gun, int level, bool isForSale)
    {
        using var visit = InShop(cash: 9000, level: level);
        Do(visit, () =>
        {
            GunTrade.Lend(gun, minutes: 5);
            Shop.GunSelectButton(gun);
        });
        visit.World.Run(0.1f);
        Assert.Equal((isForSale, false), (visit.Sees("BuyLater"), visit.Sees("UiBuy")));
        // The loan lasts 300 seconds, so 305 outlast it, and the hint to buy later must give way
        // to the buy button.
        visit.World.Run(305);
        Do(visit, () => Shop.GunSelectButton(gun));
        visit.World.Run(0.1f);
        Assert.Equal((false, isForSale), (visit.Sees("BuyLater"), visit.Sees("UiBuy")));
    }

    [Fact]
    public void Who_sets_the_clock_back_keeps_no_gun_longer()
    {
        using (var visit = InShop(cash: 100, level: 2))
        {
            Rent(visit, Longstride);
            visit.World.Run(300);
            Do(visit, () => DataManager.Instance.SaveGameData(false));
        }
        // The clock now stands ten hours before noon, though five of the ten minutes are used up.
        // The gun must go within the other five, 300 seconds plus ten to spare, instead of staying
        // until the clock catches up.
        using var later = Visit.Menu(folder.Path, At(minutes: -600));
        later.WaitUntil(() => Profile.RentgunsList.Count == 0, 310);
    }

    [Fact]
    public void An_upgrade_arrives_after_a_restart_too()
    {
        // Pays for both upgrades: 200 for the first leaves 290, and the second takes all of that.
        using (var visit = InShop(gold: 490))
        {
            visit.Click("UiUpgradeGun"); // at once
            Assert.Equal((290, 0), (visit.Profile.Gold, visit.Profile.upgradeLevel[Rookie]));
            visit.Press(Key.Escape);
            visit.Click("UiUpgradeGun"); // takes five minutes
            // The gold goes at once, but the level stays 0 and the button is hidden while the
            // upgrade is under way.
            Assert.Equal((0, 0, false), (visit.Profile.Gold, visit.Profile.upgradeLevel[Rookie], visit.Sees("UiUpgradeGun")));
            Kill(visit);
        }
        using (var later = Visit.Menu(folder.Path, At(minutes: 3)))
        {
            later.World.Run(1);
            Assert.Equal((0, 0), (later.Profile.Gold, later.Profile.upgradeLevel[Rookie]));
        }
        using var end = Visit.Menu(folder.Path, At(minutes: 6));
        end.World.Run(1);
        Assert.Equal(1, end.Profile.upgradeLevel[Rookie]);
    }

    /// It lies months ahead, and the shop shows another gun, which isn't even the player's.
    [Fact]
    public void Gold_brings_an_upgrade_at_once_and_its_card_equips_the_gun_that_it_is_about()
    {
        using var visit = InShop(gold: 290);
        Do(visit, () =>
        {
            Profile.upgradeLevel.AddOrUpdate(MK18, 0);
            TimerUpgrader.Instance.UnlockItem(MK18, InternetTime.CurrentUtcTime.AddDays(70));
            Shop.GunSelectButton(MK18);
        });
        visit.Click("UiInstant");
        Do(visit, () => Shop.GunSelectButton(Longstride));
        visit.World.Run(2.5f);
        // Levels count from 0, so level 1 reads as step 2 of 4.
        Assert.Equal((0, 1, "2/4"), (visit.Profile.Gold, visit.Profile.upgradeLevel[MK18], visit.Ask(() => Shop.gunUpgradePopup.gunUpgradeLevelText.Value)));
        Do(visit, () => Shop.gunUpgradePopup.equipedButton.Click());
        Assert.Equal(MK18, visit.Profile.equipedPrimaryGunId);
    }

    [Fact]
    public void A_free_upgrade_comes_at_once_whatever_its_time()
    {
        using var visit = InShop();
        // The profile is changed behind the shop's back, so Refresh has to follow before the
        // button for the free upgrade can be clicked.
        Do(visit, () => { Profile.upgradeLevel.AddOrUpdate(Rookie, 2); Profile.FreeGunUpgrade = 1; Shop.Refresh(); });
        visit.Click("UiFreeUpgrade");
        Assert.Equal((3, 0), (visit.Profile.upgradeLevel[Rookie], visit.Profile.FreeGunUpgrade));
        Assert.False(visit.Sees("UiUpgradeGun") || visit.Sees("UiFreeUpgrade")); // it was the last one
    }

    [Fact]
    public void Who_made_room_for_the_guns_comes_back_and_nobody_else()
    {
        using var visit = InShop();
        Assert.False(visit.Sees("Soldier"));
        visit.Press(Key.Escape);
        Assert.True(visit.Sees("Soldier"));
        Assert.Empty(visit.Ask(() => visit.World.Scenes.First<Squad>()!.Object.GetAllBelow<MenuSoldier>()));
    }

    /// <summary>
    /// Money and level are set before the shop opens, so it starts out with them. The caller
    /// disposes of the visit.
    /// </summary>
    Visit InShop(int cash = 0, int gold = 0, int level = 1)
    {
        var visit = Visit.Menu(folder.Path);
        Do(visit, () => (Profile.Cash, Profile.Gold, Profile.Level) = (cash, gold, level));
        visit.Click("UiWeapons");
        return visit;
    }

    static void Rent(Visit visit, int gun)
    {
        // Picks the gun by its number, whatever tab or place it has. The caller provides the cash.
        Do(visit, () => Shop.GunSelectButton(gun));
        visit.Click("UiRentFor");
    }

    /// The picture follows in the next frame.
    static void Do(Visit visit, Action action)
    {
        using (visit.World.Enter()) action();
        visit.World.Run(0.1f);
    }

    /// What is on the disk at this moment is all that is left of it.
    void Kill(Visit visit)
    {
        // The order matters: the profile is copied first, then the visit closes and may save, and
        // at last the copy is written over that. The caller's using block disposes of the visit
        // once more, so Dispose must bear a second call.
        using var copy = folder.CopyProfile();
        visit.Dispose();
        foreach (string file in Directory.GetFiles(copy.Path)) File.Copy(file, folder.File(Path.GetFileName(file)), overwrite: true);
    }

    /// <summary>
    /// Negative minutes give a clock that was set back.
    /// </summary>
    static DateTime At(int minutes) => Visit.Noon.AddMinutes(minutes);
}
