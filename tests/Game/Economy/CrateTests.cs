/*
 * Checks what the crates cost and give and when they open again, by clicking through a simulated
 * menu or by calling the crate panel directly. The tests set the visit's clock themselves, so
 * hours of waiting take no time. Wealth adds up what a crate may bring, so that a rise shows a
 * gift without naming it. Visits that share folder.Path read one another's save, which is how a
 * claim is followed beyond the end of the program.
 */
namespace Ferrowind.Tests;

public sealed class CrateTests : IDisposable
{
    readonly TemporaryFolder folder = new();

    static CrateScript Crates => MainMenuManager.Instance.cratePanelScript;
    static DataManager Store => DataManager.Instance;
    static GameData Profile => Store.Gamedata;

    public void Dispose() => folder.Dispose();

    /// All that may come out of a crate.
    static int Wealth(Visit visit) =>
        visit.Ask(() => Profile.Cash + Profile.Gold + Profile.MedKit + Profile.RentgunsList.Count
            + MainMenuManager.Instance.Supplies.Explosives.Sum(kind => kind.Owned));

    /// <summary>
    /// Ask wants a result, so the action is wrapped to return a 0 that nobody reads.
    /// </summary>
    static void Do(Visit visit, Action act) => visit.Ask(() =>
    {
        act();
        return 0;
    });

    [Fact]
    public void The_free_crate_opens_once_in_twelve_hours_whatever_one_tries()
    {
        int before, after;
        using (var visit = Visit.Menu(folder.Path))
        {
            before = Wealth(visit);
            visit.Click("UiCrates");
            int claimed = 0;
            Do(visit, () => Crates.freeCrateClaimed += () => claimed++);
            // Both claims run in one action, with no frame between them, so the second can't count
            // on the screen to hold it back.
            Do(visit, () =>
            {
                Crates.OnPressedClaimButton(CrateScript.FreeCrate);
                Crates.OnPressedClaimButton(CrateScript.FreeCrate);
            });
            // Read before the crate has finished shaking: the gift must be booked with the claim,
            // because the next visit expects this same sum.
            after = Wealth(visit);
            Assert.Equal((true, 1), (after > before, claimed));
        } // ends while the crate still shakes
        // Eleven of the twelve hours are gone, so the clock shows one more. The comparison stops
        // before the last digit of the seconds, which leaves room for the moments spent playing.
        using (var soon = Visit.Menu(folder.Path, Visit.Noon.AddHours(11)))
        {
            soon.Click("UiCrates");
            Assert.Equal((after, false, true), (Wealth(soon), soon.Sees("UiOpenGift"), soon.Sees("Clock")));
            Assert.StartsWith("01 : 00 : 0", soon.Reads("Clock"));
        }
        // 12.1 hours after noon is 00:06 of the next day, so the wait is over, but a daily gift
        // has come up as well and has to be closed first.
        using var later = Visit.Menu(folder.Path, Visit.Noon.AddHours(12.1));
        later.Press(Key.Escape); // the next day's gift can wait
        later.Click("UiCrates");
        later.Click("UiOpenGift");
        later.World.Run(2);
        Assert.True(Wealth(later) > after);
    }

    [Fact]
    public void The_gun_crate_costs_cash_and_lends_a_gun_for_ten_minutes()
    {
        using var visit = Visit.Menu(folder.Path);
        int price = visit.Ask(() => Store.rentCratePrice);
        int claimed = 0;
        Do(visit, () => Crates.rentCrateClaimed += () => claimed++);
        // One cash short: nothing is paid, lent or claimed. The last two numbers are running
        // totals, so later calls go on from the earlier ones.
        Assert.Equal((price - 1, 0, 0), Open(price - 1));
        Assert.True(visit.Sees(nameof(NotEnoughCashPopup)));
        visit.Press(Key.Escape);
        Assert.Equal((0, 1, 1), Open(price));
        Assert.Contains(visit.Profile.RentgunsList.customList[0], visit.Ask(() => Store.rentableGunsFromCrate));
        visit.World.Run(2);
        visit.Click("UiEquip");
        Assert.Equal(visit.Profile.RentgunsList.customList[0], visit.Profile.equipedPrimaryGunId);
        visit.Click("UiCrates");
        visit.Click("Yellow");
        Assert.Equal((false, true), (visit.Sees("UiOpenGift"), visit.Sees("Clock"))); // not again for ten minutes
        // Open calls the claim directly, past the button that has gone. The second gun differs
        // from the first, or the number of lent guns would stay at 1.
        Assert.Equal((0, 2, 2), Open(price)); // unless a mission asks for it
        visit.World.Run(2);
        visit.Click("UiEquip");

        // Both loans of ten minutes are over after eleven, and the run lets the guns go back; the
        // 0 lent guns below depend on it.
        visit.World.Time.UtcNow = Visit.Noon.AddMinutes(11);
        visit.World.Run(2);
        Do(visit, () =>
        {
            foreach (int gun in Store.rentableGunsFromCrate) Profile.Unlockgun.AddOrUpdate(gun);
        });
        Assert.Equal((price, 0, 2), Open(price)); // nothing in it for who owns them all

        (int Cash, int Lent, int Claimed) Open(int cash) => visit.Ask(() =>
        {
            Profile.Cash = cash;
            Crates.OnPressedClaimButton(CrateScript.RentCrate);
            return (Profile.Cash, Profile.RentgunsList.Count, claimed);
        });
    }

    /// <summary>
    /// With the special guns free, one is lent and no cash is paid; with each of them on loan
    /// already, the crate pays 400 cash and names no gun.
    /// </summary>
    [Theory]
    [InlineData(false, 0)]
    [InlineData(true, 400)]
    public void A_special_gun_is_lent_for_a_day_or_paid_in_cash(bool isOnLoan, int cash)
    {
        const int SpecialGun = 6; // among the things in a crate
        using var visit = Visit.Menu();
        var present = visit.Ask(() =>
        {
            foreach (int gun in Store.specialGunName.Where(_ => isOnLoan)) GunTrade.Lend(gun, 60);
            return Gifts.GiveFromCrate(SpecialGun, () => { });
        });
        Assert.Equal((isOnLoan, cash), (present.Gun == null, visit.Profile.Cash));
        Assert.Equal(isOnLoan ? "400 Cash" : "Yours for 24 hours", isOnLoan ? present.Name : present.Hint);
    }

    [Fact]
    public void The_dashboard_tells_of_a_free_crate_while_there_is_one()
    {
        using var visit = Visit.Menu();
        Assert.True(IsTold());
        visit.Click("UiCrates");
        visit.Click("UiOpenGift");
        visit.World.Run(4);
        visit.Press(Key.Escape);
        visit.Press(Key.Escape);
        Assert.Equal((true, false), (visit.Sees("MainMenu"), IsTold()));
        // 11.99 hours after noon is 23:59:24, which leaves 36 seconds and the moments before the
        // claim. The run of 60 crosses the end of the wait with the dashboard open, so the badge
        // has to return without a reload.
        visit.World.Time.UtcNow = Visit.Noon.AddHours(11.99);
        visit.World.Run(60);
        Assert.True(IsTold());

        bool IsTold() => visit.Ask(() => Utility.GetChildOfName(World.Current.Scenes.Find("UiCrates")!.Transform, "Badge")!.Active);
    }

    [Fact]
    public void The_blue_crate_costs_a_card()
    {
        using var visit = Visit.Menu();
        int before = Wealth(visit);
        visit.Click("UiCrates");
        visit.Click("Blue");
        visit.Click("UiWatch");
        // Nothing may be given when the card starts, only once it has ended and the popup is
        // there.
        Assert.Equal(before, Wealth(visit));
        visit.WaitUntil(() => World.Current.Scenes.Find(nameof(CratePopup)) != null);
        Assert.True(Wealth(visit) > before);
        visit.World.Run(2);
        visit.Press(Key.Escape);
        visit.Press(Key.Escape);
        Assert.True(visit.Sees("MainMenu"));
    }
}
