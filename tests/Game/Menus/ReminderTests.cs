/*
 * Checks when reminder cards show: at the next start, after a match and on the way back to the
 * dashboard, and also which hour the exit question offers. Time is moved by setting the world's
 * UtcNow; Told then lets seconds pass and collects the terms of the cards it sees. The first test
 * starts the game three times on one folder, and each visit ends before the next begins, so that
 * the profile carries over.
 */
namespace Ferrowind.Tests;

public sealed class ReminderTests : IDisposable
{
    /// <summary>
    /// Keys of translated texts, not the titles themselves; Told translates them before it
    /// compares.
    /// </summary>
    const string Crate = "localN5", Gift = "localN6", Return = "localN2";

    readonly TemporaryFolder folder = new();

    static MainMenuManager Hub => MainMenuManager.Instance;

    public void Dispose() => folder.Dispose();

    [Fact]
    public void The_next_start_tells_what_has_become_ready_meanwhile()
    {
        using (var visit = Visit.Menu(folder.Path))
        {
            Do(visit, () => Wallet.Pay(default, () =>
            {
                Hub.cratePanelScript.freeCrateTimer.ClaimCreate();
                GunTrade.Lend(7, minutes: 10);
            }));
            visit.Click("UiExit");
            // Takes away what would follow the Yes, so the visit goes on and can be watched for
            // three more seconds.
            Do(visit, () => Hub.exitPanelPopup.methodAfterYes = null);
            visit.Click("UiYes");
            Assert.Empty(Told(visit, 3));
        }
        using (var later = Visit.Menu(folder.Path, Visit.Noon.AddDays(2)))
        {
            later.World.Run(2);
            later.Press(Key.Escape); // today's gift comes first
            // The order is Told's alphabetical one and says nothing about which card came first.
            Assert.Equal([Return, Crate, "Rent Period Expired"], Told(later, 20));
        }
        using var soon = Visit.Menu(folder.Path, Visit.Noon.AddDays(2).AddHours(1));
        // One hour later the same crate and loan are still over, but they have been told and must
        // not be told again.
        Assert.Empty(Told(soon, 8));
    }

    [Fact]
    public void Who_fights_hears_of_it_afterwards()
    {
        using var visit = Visit.Menu();
        var sign = visit.Ask(() => Skin.SignOf("gift")!);
        // The match screen alone is enough to hold the cards back; no real match is played.
        Do(visit, () => Hub.inGamePlayui.Object.Active = true);
        visit.World.Time.UtcNow = Visit.Noon.AddDays(1);
        Assert.Empty(Told(visit, 4));
        Do(visit, () => Hub.inGamePlayui.Object.Active = false);
        Assert.Equal([Gift], Told(visit, 8));
        Assert.False(sign.Texture.IsUnloaded); // buttons show it, too
    }

    [Fact]
    public void Who_reads_a_page_hears_of_it_on_the_dashboard()
    {
        using var visit = Visit.Menu();
        visit.Click("UiWeapons");
        Do(visit, () => Wallet.Pay(default, () => GunTrade.Lend(7, minutes: 10)));
        visit.World.Time.UtcNow = Visit.Noon.AddHours(1);
        Assert.Empty(Told(visit, 4));
        visit.Press(Key.Escape);
        Assert.Equal(["Rent Period Expired"], Told(visit, 8));
    }

    /// What one is asked for first, by the hour at which one leaves. The game's own time stays ahead of a clock that once was.
    [Theory]
    [InlineData(7, 0, 8)]
    [InlineData(7, 0, 8, 5)]
    [InlineData(10, 0, 20)]
    [InlineData(22, 1, 8)]
    public void The_question_before_one_leaves_offers_the_next_morning_or_evening(int hour, int day, int option, int hoursAhead = 0)
    {
        using var visit = Visit.Menu();
        // Built as local time because the offered hours are local, then converted for UtcNow, so
        // the result does not depend on the machine's time zone. Options count from 1 o'clock:
        // 7:15 gets option 8, which is 9 o'clock today, 10:15 gets 21 o'clock, and 22:15 gets 9
        // o'clock tomorrow.
        var now = new DateTime(2030, 1, 1, hour, 15, 0, DateTimeKind.Local).ToUniversalTime();
        visit.World.Time.UtcNow = now;
        // With five hours ahead the game's own time is 12:15, which would offer the evening. The
        // expected option is still 9 o'clock, so the offer follows the clock on the wall.
        visit.World.Time.GoOnFrom(now.AddHours(hoursAhead), now);
        visit.Click("UiExit");
        Assert.Equal((day, option), Chosen());
        Do(visit, () => Hub.exitPanelPopup.hourDropDown.Value = 2);
        Assert.Equal((day, day == 1 ? 2 : option), Chosen()); // 3 o'clock is over today

        (int, int) Chosen() => visit.Ask(() => (Hub.exitPanelPopup.dayDropDown.Value, Hub.exitPanelPopup.hourDropDown.Value));
    }

    /// The terms of all cards that show within so many seconds.
    static string[] Told(Visit visit, int seconds)
    {
        // A card stays for several seconds and is seen more than once; the set keeps each term
        // once. A title that ends with none of the four terms makes First throw, so an unexpected
        // card fails the test.
        var told = new HashSet<string>();
        for (int i = 0; i < seconds; i++)
        {
            visit.World.Run(1);
            if (!visit.Sees("ReminderCard")) continue;
            string title = visit.Reads("ReminderCard");
            told.Add(new[] { Crate, Gift, Return, "Rent Period Expired" }.First(term => title.EndsWith(visit.Ask(() => World.Current.Texts.Translate(term)))));
        }
        return [.. told.Order(StringComparer.OrdinalIgnoreCase)];
    }

    static void Do(Visit visit, Action act) => visit.Ask(() =>
    {
        act();
        return 0;
    });
}
