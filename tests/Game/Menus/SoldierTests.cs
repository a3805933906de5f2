/*
 * Browses, buys and dresses soldiers on the character page, which the constructor opens on a fresh
 * folder for each test. Shown reads the figure on the stage and Owned the profile, and the two may
 * differ while clothes are only tried on. AfterCrash starts a second game on a copy of the folder
 * to see what has really been saved. The visit is disposed of before the folder it uses.
 */
namespace Ferrowind.Tests;

public sealed class SoldierTests : IDisposable
{
    /// <summary>
    /// Soldiers and clothes share one range of ids, and a soldier's own clothes bear his number:
    /// Bruno undressed of all else is (1, 1). Prices are in diamonds.
    /// </summary>
    const int Bruno = 1, Ember = 2, Dash = 3, PriceOfDash = 25, Tiger = 15, PriceOfTiger = 8;

    readonly TemporaryFolder folder = new();
    readonly Visit visit;

    public SoldierTests()
    {
        visit = Visit.Menu(folder.Path);
        visit.Click("UiCharacter");
    }

    /// <summary>
    /// Read anew each time, since clearing the game data has to show up here.
    /// </summary>
    PlayerItemDataContainer Owned => visit.Profile.PlayerItems;

    public void Dispose()
    {
        visit.Dispose();
        folder.Dispose();
    }

    [Fact]
    public void One_steps_round_in_a_circle_and_sees_each_of_them()
    {
        visit.Click("UiPrevious");
        // From Bruno, number 1, one step back leads round to 14. Two steps forward then pass 1 and
        // reach 2.
        Assert.Equal(("Rocket Thimble", 14), (Name, Shown.Soldier));
        visit.Click("UiNext");
        visit.Click("UiNext");
        Assert.Equal(("Ember", Ember), (Name, Shown.Soldier));
        Assert.True(visit.Sees("UiEquip"));
    }

    [Fact]
    public void A_soldier_costs_what_it_says_and_is_put_on_by_a_second_click()
    {
        Give(PriceOfDash - 1);
        Browse(Dash);
        visit.Click("UiBuy");
        // With 24 diamonds for a price of 25 nothing is taken and nothing is given.
        Assert.Equal((PriceOfDash - 1, null), (visit.Profile.Diamond, Owned.Soldier(Dash)));

        visit.Press(Key.Escape);
        // Escape may have closed only something above the character page or the page itself, so it
        // is opened again only if it is gone.
        if (!visit.Sees(nameof(PlayerCustomization))) visit.Click("UiCharacter");
        Give(PriceOfDash);
        Browse(Dash);
        visit.Click("UiBuy");
        // Buying does not yet put him on; he comes in his own clothes and waits for UiEquip.
        Assert.Equal((0, false, Dash), (visit.Profile.Diamond, Owned.Soldier(Dash)!.isEquipped, Owned.Soldier(Dash)!.equippedTextureId));
        visit.Click("UiEquip");
        Assert.Equal([Dash], Owned.unlockedPlayerItems.Where(item => item.isEquipped).Select(item => (int)item.itemId));
        Assert.True(visit.Sees("Equipped"));
    }

    [Fact]
    public void Strange_clothes_are_taken_off_on_leaving_and_ones_own_stay_on()
    {
        visit.Click("Clothes15");
        Assert.Equal((Bruno, Tiger), Shown);
        // The tiger is only tried on: the figure wears it while the profile still names his own
        // clothes.
        Assert.Equal(Bruno, Owned.Soldier(Bruno)!.equippedTextureId);
        Browse(Dash);
        visit.Press(Key.Escape);
        Assert.Equal((Bruno, Bruno), Shown);

        visit.Click("UiCharacter");
        visit.Click("Clothes5");
        visit.Press(Key.Escape);
        Assert.Equal((Bruno, 5), Shown);
    }

    [Fact]
    public void What_was_bought_and_put_on_outlasts_a_crash_in_the_next_moment()
    {
        // 8 + 25 = 33 diamonds: 25 are left after the clothes and 0 after the soldier.
        Give(PriceOfTiger + PriceOfDash);
        visit.Click("Clothes15");
        visit.Click("UiBuyColours");
        AfterCrash((PriceOfDash, Bruno, Tiger, false));
        Browse(Dash);
        visit.Click("UiBuy");
        AfterCrash((0, Bruno, Tiger, true));
        visit.Click("Clothes15");
        visit.Click("UiEquip");
        AfterCrash((0, Dash, Tiger, true));
    }

    [Fact]
    public void Another_player_begins_with_the_first_soldier_of_his_gender()
    {
        Give(PriceOfDash);
        Browse(Dash);
        visit.Click("UiBuy");
        visit.Click("UiEquip");
        visit.Press(Key.Escape);
        Assert.Equal((Dash, Dash), Shown);
        visit.World.Ask(() =>
        {
            // Chosen before the data is cleared, because the new profile picks its first soldier
            // by gender: Ember here, not Bruno.
            DataManager.Instance.ChooseGender(Gender.Female);
            DataManager.Instance.ClearGameData();
            return true;
        });
        visit.World.Run(1);
        Assert.Equal((Ember, Ember), Shown);
        Assert.Null(Owned.Soldier(Dash));
    }

    [Fact]
    public void The_soldier_turns_with_the_hand_and_stands_again_as_before()
    {
        var soldier = visit.World.Ask(() => visit.World.Scenes.Find("Soldier")!.Transform);
        float before = Heading();
        var hand = visit.World.Input.Script;
        hand.Point(350, 360);
        hand.Down(Key.MouseLeft);
        // Lets the press be noticed at 350, so that the whole way to 450 counts as dragging.
        visit.World.Run(0.1f);
        hand.Point(450, 360);
        visit.World.Run(0.5f);
        // 100 to the right turn him by -55 degrees. ShortestTurn keeps the difference right even
        // if the angle passes the full circle.
        Assert.Equal(-55, Utility.ShortestTurn(before, Heading()), 1f);
        hand.Up(Key.MouseLeft);
        visit.Press(Key.Escape);
        Assert.Equal(before, Heading(), 0.1f);

        float Heading() => visit.World.Ask(() => soldier.LocalAngles.Y);
    }

    string Name => visit.World.Ask(() => visit.Hub.playerCustomization.soldierName.Value);

    (int Soldier, int Clothes) Shown => visit.World.Ask(() =>
    {
        var look = visit.World.Scenes.Find("Soldier")!.Get<MenuSoldier>()!.look;
        return (look.Soldier, look.Clothes);
    });

    /// <summary>
    /// Sets the amount and does not add to it, so whatever was left before is gone.
    /// </summary>
    void Give(int diamonds) => visit.World.Ask(() => DataManager.Instance.Gamedata.Diamond = diamonds);

    /// <summary>
    /// Ends only because the soldiers form a circle; a number that is not among them would keep it
    /// clicking for ever.
    /// </summary>
    void Browse(int soldier)
    {
        while (Shown.Soldier != soldier) visit.Click("UiNext");
    }

    /// What lies on the disk now, read by a program that starts anew.
    void AfterCrash((int Diamonds, int Soldier, int Clothes, bool OwnsDash) expected)
    {
        // The first game is still running on its folder, so the second gets a copy and neither
        // disturbs the other. Nothing has been closed yet, so what it finds was saved at the
        // purchase or the change itself.
        using var copy = folder.CopyProfile();
        using var later = Visit.Menu(copy.Path);
        var items = later.Profile.PlayerItems;
        Assert.Equal(expected, (later.Profile.Diamond, items.Equipped!.itemId, items.Equipped.equippedTextureId, items.Soldier(Dash) != null));
    }
}
