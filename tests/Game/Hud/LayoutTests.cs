/*
 * Opens the layout editor from the main menu, moves and sizes groups of the display with a
 * scripted mouse, and checks where they come to lie. Edit starts each visit on the same temporary
 * folder, so a later visit of a test finds what an earlier one has saved. Drag and Resize let the
 * world run after their input, because the layout has to follow before Place reads it.
 */
namespace Ferrowind.Tests;

public sealed class LayoutTests : IDisposable
{
    /// <summary>
    /// The test framework makes a new instance for each test, so visits share this folder within a
    /// test but not between tests.
    /// </summary>
    readonly TemporaryFolder folder = new();

    static HudLayout Layout => InGamePlayUi.Instance.layout;

    public void Dispose() => folder.Dispose();

    [Theory]
    [InlineData(1280, 720)]
    [InlineData(1024, 768)]
    [InlineData(2560, 1080)]
    public void Nothing_covers_anything_for_either_hand(int width, int height)
    {
        using var visit = Edit(width, height);
        foreach (bool left in new[] { false, true })
        {
            visit.Ask(() => DataManager.Instance.Gamedata.gameSettings.leftHandControls = left);
            visit.World.Run(0.1f);
            // Collects the names of groups that lie off the screen or on another one, so a failure
            // tells which they are.
            Assert.Empty(visit.Ask(() => Layout.groups.Where(group => !group.IsOnScreen() || !Layout.IsFree(group))
                .Select(group => group.elementName).ToArray()));
        }
    }

    [Fact]
    public void What_is_moved_and_sized_stays_so_on_every_screen()
    {
        Rect place;
        // This visit is closed before the next one opens, so the place can only come from what was
        // saved.
        using (var visit = Edit())
        {
            Drag(visit, "HudHealth", new(2000, 250)); // far beyond the edge
            visit.Click("HudHealthSize"); // its middle is half-way from the smallest to the largest
            place = Place(visit, "HudHealth");
            // The drag ends 8 before the right edge, 1280 - 8 = 1272.
            Assert.Equal((1272, 402.5f), (place.Right, place.Width));
            visit.Click("UiDone");
            Assert.Equal((true, false), (visit.Sees("MainMenu"), visit.Sees("HudHealth")));
        }
        using var later = Edit();
        Assert.Equal(place, Place(later, "HudHealth"));
        Resize(later, 2560, 1440);
        Assert.Equal(place, Place(later, "HudHealth"));
        Resize(later, 1024, 768);
        // Still 1272 on a screen 1024 wide, since places are counted in units of the layout and
        // not in pixels.
        Assert.Equal((1272, place.Width), (Place(later, "HudHealth").Right, Place(later, "HudHealth").Width));
        later.Ask(() => DataManager.Instance.Gamedata.gameSettings.leftHandControls = true);
        later.World.Run(0.1f);
        // For the left hand the distance to the edge changes sides: 1280 - 1272 = 8.
        Assert.Equal(8, Place(later, "HudHealth").X, 0.1);
    }

    [Fact]
    public void What_would_cover_something_goes_back_and_every_step_can_be_undone()
    {
        using var visit = Edit();
        var usual = Place(visit, "HudMedkit");
        Drag(visit, "HudMedkit", Place(visit, "HudGuns").Centre);
        Assert.Equal(usual, Place(visit, "HudMedkit"));
        Drag(visit, "HudMedkit", new(440, 300));
        var first = Place(visit, "HudMedkit");
        Assert.Equal(new(440, 300), first.Centre);
        Drag(visit, "HudMedkit", new(900, 300));
        // Takes back the move to 900. The reset below is a step of its own, so the next undo
        // brings 440 back, and the last one the usual place.
        visit.Click("UiUndo");
        Assert.Equal(first, Place(visit, "HudMedkit"));
        visit.Click("UiResetLayout");
        Assert.Equal(usual, Place(visit, "HudMedkit"));
        visit.Click("UiUndo");
        Assert.Equal(first, Place(visit, "HudMedkit"));
        visit.Click("UiUndo");
        Assert.Equal(usual, Place(visit, "HudMedkit"));
    }

    [Fact]
    public void What_does_not_fit_another_screen_rests_there()
    {
        using var visit = Edit(2560, 1080);
        Drag(visit, "HudMedkit", new(660, 640));
        Resize(visit, 1024, 768); // the mission would be below it
        // Its middle is now at 723, 49 instead of the chosen 660, 640. The choice itself isn't
        // lost, as the wide screen shows below.
        Assert.Equal(new(690, 16, 66, 66), Place(visit, "HudMedkit"));
        Assert.False(visit.Sees(nameof(CustomHUDPanel)), "what shows isn't what was being changed");
        Resize(visit, 2560, 1080);
        // The resize has closed the editor, so it has to be opened again.
        visit.Click("UiSettings");
        visit.Click("UiChange");
        Assert.Equal(new(660, 640), Place(visit, "HudMedkit").Centre);
    }

    [Fact]
    public void Damaged_places_are_no_places()
    {
        using (var visit = Visit.Menu(folder.Path))
            visit.Ask(() =>
            {
                var store = DataManager.Instance;
                // Each group gets one kind of damage while its other values are sound: a position
                // that is no number, a scale far too large, and a scale that is no number. So each
                // check is tried on its own.
                foreach (var (name, scale) in new[] { ("HudMedkit", 1f), ("HudGuns", 90), ("HudHealth", float.NaN) })
                {
                    store.SaveData(new Vector3(name == "HudMedkit" ? float.NaN : 300), name + "Position", false);
                    store.SaveData(new Vector3(1280, 720, 0), name + "Screen", false);
                    store.SaveData(scale, name + "Scale", false);
                }
                return 0;
            });
        using var later = Edit();
        // Null means that the group counts as never moved.
        Assert.All(later.Ask(() => Layout.groups.ToArray()), group => Assert.Null(group.Place));
    }

    Visit Edit(int width = 1280, int height = 720)
    {
        var visit = Visit.Menu(folder.Path);
        Resize(visit, width, height);
        visit.Click("UiSettings");
        visit.Click("UiChange");
        return visit;
    }

    static void Resize(Visit visit, int width, int height)
    {
        visit.Ask(() => { visit.World.Screen.Resize(width, height); return 0; });
        visit.World.Run(0.1f);
    }

    static Rect Place(Visit visit, string group) => visit.Ask(() => Layout.groups.Find(each => each.elementName == group)!.Covers);

    /// <summary>
    /// Takes the group by its middle and drops it with that middle at the target. The world runs
    /// between press, move and release; otherwise they would fall into one step and the game would
    /// see no drag.
    /// </summary>
    static void Drag(Visit visit, string group, Vector2 to)
    {
        var from = Place(visit, group).Centre;
        var hand = visit.World.Input.Script;
        hand.Point(from.X, from.Y);
        hand.Down(Key.MouseLeft);
        visit.World.Run(0.1f);
        hand.Point(to.X, to.Y);
        visit.World.Run(0.2f);
        hand.Up(Key.MouseLeft);
        visit.World.Run(0.2f);
    }
}
