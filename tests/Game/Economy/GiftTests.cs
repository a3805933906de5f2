/*
 * Checks the gifts of the first day and of the daily calendar: when one is due, what it brings,
 * and which gun it lends to somebody who has some already. The tests move the clock of a simulated
 * visit, then click through the cards or call DailyGift.Take() directly. DayCount in the profile
 * ties them together: it chooses the gift, and taking one moves it on, so tests set it before and
 * read it after. Visits on the same folder.Path show what the save has kept.
 */
namespace Ferrowind.Tests;

public sealed class GiftTests : IDisposable
{
    const int Rookie = 0, MK18 = 4, Thornwall = 6, Sundial = 9, Eightfold = 28;

    readonly TemporaryFolder folder = new();

    static GameData Profile => DataManager.Instance.Gamedata;

    public void Dispose() => folder.Dispose();

    [Fact]
    public void The_first_gifts_are_there_before_they_are_seen_and_only_once()
    {
        using (var first = new Visit(world => world.Scenes.Load(Constants.MainMenuSceneName), folder.Path))
        {
            first.WaitUntil(() => World.Current.Scenes.Find(nameof(FirstDayBonus)) != null);
            // The profile holds the gifts as soon as the card appears, so ending the program here
            // must not lose them.
            Assert.Equal((1000, 100, 20, MK18), (first.Profile.Cash, first.Profile.Gold, first.Profile.Diamond, first.Profile.equipedPrimaryGunId));
            // The offer starts with an hour; the lower limit allows for the six seconds that may
            // have passed since.
            Assert.InRange(first.Ask(() => MainMenuManager.Instance.propackTimer.Left.TotalMinutes), 59.9, 60);
            Assert.Equal("0", first.Reads("Cash")); // counted when the card closes
        } // the program ends before the first one is revealed
        // Two hours later it is still the same day, so neither card may show. Cash of 1000 and not
        // 2000 proves that the gifts weren't given again.
        using var later = new Visit(world => world.Scenes.Load(Constants.MainMenuSceneName), folder.Path, Visit.Noon.AddHours(2));
        later.WaitForDashboard();
        later.World.Run(2);
        Assert.Equal((false, 1000, 1), (later.Sees(nameof(GiftStage)) || later.Sees(nameof(FirstDayBonus)), later.Profile.Cash, later.Profile.DayCount));
    }

    static Image GiftBox => World.Current.Scenes.Find(nameof(DailyBonusRewardPopup))!.GetAllBelow<Image>().First(image => image.Object.Name == "Box");

    [Fact]
    public void The_next_day_has_a_calendar_whose_gift_waits_until_one_takes_it()
    {
        // Leaves a save of the first day behind, so that the visits three days later are returns.
        using (var first = Visit.Menu(folder.Path)) first.World.Run(0.1f);
        // Both visits come at the same time. The first closes the calendar and takes nothing, so
        // DayCount stays at 1; the second must find the gift still waiting. The days missed in
        // between don't count, for taking it leads to 2.
        for (int visits = 0; visits < 2; visits++)
        {
            using var next = Visit.Menu(folder.Path, Visit.Noon.AddDays(3));
            next.WaitUntil(() => World.Current.Scenes.Find(nameof(DailyGiftController)) != null);
            next.World.Run(1);
            if (visits == 0)
            {
                next.Press(Key.Escape);
                Assert.Equal((1, false), (next.Profile.DayCount, next.Sees(nameof(DailyGiftController))));
                continue;
            }
            next.Press(Key.Right);
            Assert.False(next.Sees("UiOpenGift"), "another day lies in the middle");
            next.Press(Key.Left);
            next.Click("UiOpenGift");
            Assert.Equal((2, Thornwall, true), (next.Profile.DayCount, next.Profile.equipedPrimaryGunId, next.Sees(nameof(DailyBonusRewardPopup))));
            // The soldier in the menu has to hold the new gun too, not just the profile.
            Assert.Equal(Thornwall, next.Ask(() => MainMenuManager.Instance.playerCustomization.playerBodyReference!.Object.Get<MenuSoldier>()!.look.Gun));
            Assert.False(next.Ask(() => GiftBox.Sprite!.Texture.IsUnloaded)); // the calendar had the same picture
            next.Click("Collect");
            Assert.True(next.Sees("MainMenu"));
        }
    }

    /// <summary>
    /// The hours gone don't decide: two minutes across midnight bring a gift, while 23 hours and 58
    /// minutes within one day bring none.
    /// </summary>
    [Theory]
    [InlineData("2030-03-04 23:59", "2030-03-05 00:01", true)]
    [InlineData("2030-03-04 00:01", "2030-03-04 23:59", false)]
    [InlineData("2030-03-04 12:00", "2030-04-04 12:00", true)]
    [InlineData("2030-03-04 12:00", "2031-03-04 12:00", false)]
    [InlineData("2030-03-05 12:00", "2030-03-04 12:00", false)] // the clock was set back
    public void A_gift_is_due_on_each_new_day(string last, string now, bool isDue)
    {
        using var visit = Visit.Menu();
        // Parse leaves the kind of the time open, and ToUniversalTime then takes it for local
        // time. The rows are therefore local times, with midnight where the machine's time zone
        // has it.
        visit.World.Time.UtcNow = DateTime.Parse(now).ToUniversalTime();
        Assert.Equal(isDue, visit.Ask(() =>
        {
            Profile.LastGiftDateTime = DateTime.Parse(last);
            return DailyGift.IsDue;
        }));
    }

    [Fact]
    public void Who_stands_on_the_dashboard_at_midnight_has_the_new_gift_before_him()
    {
        using var visit = Visit.Menu();
        visit.World.Run(2);
        // The clock jumps while the dashboard is open, so the menu must notice the new day by
        // itself, without being loaded again.
        visit.World.Time.UtcNow = Visit.Noon.AddDays(1);
        visit.World.Run(3);
        Assert.True(visit.Sees(nameof(DailyGiftController)));
        visit.Click("UiOpenGift");
        visit.Click("Collect");
        Assert.Equal(2, visit.Profile.DayCount);
        visit.World.Run(8);
        Assert.False(visit.Sees("ReminderCard"), "it was taken");
    }

    [Fact]
    public void Forty_days_bring_something_each_and_nobody_gets_a_gun_that_he_has()
    {
        using var visit = Visit.Menu();
        var counts = new List<int>();
        for (int day = 1; day <= 40; day++)
        {
            visit.World.Time.UtcNow = Visit.Noon.AddDays(day);
            visit.World.Run(1.1f); // lent guns go back
            // Both calls are made within one question, so no time passes between them and the
            // second must come back empty.
            var (present, again) = visit.Ask(() => (DailyGift.Take(), DailyGift.Take()));
            Assert.False(string.IsNullOrEmpty(present!.Value.Name));
            Assert.Null(again);
            counts.Add(visit.Profile.DayCount);
        }
        // The count starts at 1. Eighteen gifts take it from 2 to 19 and the next one back to 0;
        // after that it returns to 0 after each 9. That makes 18 + 1 + 9 + 1 + 9 + 1 + 1 = 40
        // days.
        Assert.Equal([.. Enumerable.Range(2, 18), 0, .. Enumerable.Range(1, 9), 0, .. Enumerable.Range(1, 9), 0, 1], counts);
    }

    /// Days 7 and 2: the gun that is meant, another special one, and cash when there is none left.
    [Theory]
    [InlineData(6, new int[0], new[] { Sundial, Eightfold }, 0)]
    [InlineData(6, new[] { Sundial }, new[] { Eightfold }, 0)]
    [InlineData(6, new[] { Sundial, Eightfold }, new int[0], 400)]
    [InlineData(1, new int[0], new[] { Thornwall }, 0)]
    [InlineData(1, new[] { Thornwall, Eightfold }, new[] { Sundial }, 0)]
    public void A_day_lends_a_gun_that_the_player_has_not_got(int day, int[] owned, int[] expected, int cash)
    {
        using var visit = Visit.Menu();
        visit.World.Time.UtcNow = Visit.Noon.AddDays(1);
        var present = visit.Ask(() =>
        {
            // DayCount holds the days already had, so 6 leads to the gift of day 7 and 1 to that
            // of day 2.
            Profile.DayCount = day;
            foreach (int gun in owned) Profile.Unlockgun.AddOrUpdate(gun);
            return DailyGift.Take()!.Value;
        });
        Assert.Equal(cash, visit.Profile.Cash);
        if (expected.Length == 0) Assert.Null(present.Gun);
        else Assert.Contains(present.Gun!.Value, expected);
        // A lent gun must be usable in its slot at once, so InPlaceOf returns the gun itself.
        // Where cash was paid, the check falls back on Rookie.
        Assert.Equal(present.Gun ?? Rookie, visit.Ask(() => GunSlots.InPlaceOf(present.Gun ?? Rookie)));
    }

    /// Day 15 promises the revolver; day 2 a gun that this player owns for good.
    [Theory]
    [InlineData(14, Eightfold, 24 * 60)]
    [InlineData(1, Eightfold, 60)]
    public void When_all_special_guns_are_on_loan_one_of_them_stays_longer(int day, int gun, int minutes)
    {
        using var visit = Visit.Menu();
        visit.World.Time.UtcNow = Visit.Noon.AddDays(1);
        var (present, longer) = visit.Ask(() =>
        {
            Profile.DayCount = day;
            Profile.Unlockgun.AddOrUpdate(Thornwall);
            // Every special gun gets five hours, so none is free to lend. The ends are noted
            // before the gift, and the difference afterwards is just what the gift added: 60
            // minutes, or 24 * 60 = 1440.
            foreach (int special in DataManager.Instance.specialGunName) GunTrade.Lend(special, minutes: 300);
            var before = DataManager.Instance.specialGunName.ToDictionary(id => id, id => TimerConnection.Instance.EndOf(id)!.Value);
            var gift = DailyGift.Take()!.Value;
            return (gift, TimerConnection.Instance.EndOf(gift.Gun!.Value)!.Value - before[gift.Gun!.Value]);
        });
        // Guns that are owned turn the gift into cash, but guns on loan are lent for longer, so no
        // cash may come.
        Assert.Equal(0, visit.Profile.Cash);
        Assert.Equal(gun, present.Gun);
        Assert.Equal(minutes, longer.TotalMinutes, 0.1);
    }
}
