/*
 * Brings up one menu screen after another, gives the window three shapes on each, and gathers the
 * pairs that Crowding.Find reports. Both tests assert only at their end, so one failure lists all
 * that was found. The first follows the ways from the dashboard and then shows every Page by
 * force; the second goes through the custom rooms of an online game. LookAt serves both and is
 * handed the way in which time passes, as a visit and a group of games run differently.
 */
using Ferrowind.Engine;

namespace Ferrowind.Tests;

/// Whatever the window's shape, everything on a screen has its place.
public sealed class RoomTests
{
    const int Patience = 20;

    /// <summary>
    /// 16:9, 4:3 and a very wide 64:27.
    /// </summary>
    static readonly (int Width, int Height)[] windows = [(1280, 720), (1024, 768), (2560, 1080)];

    /// What one clicks on the dashboard, and then there.
    static readonly string[][] ways =
    [
        ["UiProfile"], ["UiCrates"], ["UiNews"], ["UiDoubleRewards"], ["UiSettings"], ["UiCharacter"], ["UiBattle", nameof(MissionBand)],
        ["UiWeapons", "UiSecondary", "UiPremium", "UiEquipment"], ["UiFreeGold", "UiDiamondsTab"],
        ["UiPlayTogether", "UiPlayLan", "UiHost", "UiHost"], ["UiPlayTogether", "UiPlayLan", "UiJoin"],
    ];

    static MainMenuManager Hub => MainMenuManager.Instance;
    static UiManager Panels => UiManager.instance;

    readonly List<string> found = [];

    [Fact]
    public void No_button_and_no_words_lie_on_others()
    {
        using var visit = Visit.Menu();
        Look("MainMenu");
        foreach (var way in ways)
        {
            foreach (string step in way)
            {
                // A click needs a screen that nothing covers and a button that is there, and after
                // the step before either may take a moment.
                visit.WaitUntil(() => Visit.IsClear() && World.Current.Scenes.Find(step) != null);
                visit.Click(step);
                Look(step);
            }
            while (!visit.Sees("MainMenu") || visit.Ask(() => Pages.Instance.IsAnyOpen)) visit.Press(Key.Escape);
            visit.WaitForDashboard();
        }

        // Also those that only show at a certain moment.
        foreach (var page in visit.Ask(() => visit.World.Scenes.Find("Ferrowind")!.GetAllBelow<Page>(hidden: true).ToArray()))
        {
            // Switched on directly, without the steps that usually lead to it, and off again so
            // that it does not lie over the next one.
            visit.Ask(() => page.Object.Active = true);
            Look(page.Object.Name);
            visit.Ask(() => page.Object.Active = false);
        }
        Assert.True(found.Count == 0, string.Join('\n', found));

        void Look(string screen) => LookAt(screen, visit.World, () => visit.World.Run(0.5f));
    }

    [Fact]
    public void Nor_do_they_in_custom_rooms()
    {
        using var all = Play.Online(1);
        var game = all.Games[0];
        // The online game starts inside a match, so it has to be left before the menus can be
        // reached.
        SeveralGames.Do(game, () => InGamePlayUi.Instance.OnDisconnectButton());
        all.RunUntil(() => game.Ask(() => Hub.Object.ActiveInHierarchy && Visit.IsClear()), Patience);
        Go(() => Hub.OnMultiplayerButtonPressed(), () => Panels.onlineCreateJoinPanel);
        Go(() => Panels.onlineCreateJoinPanel.OnPublicButtonClicked(), () => Panels.onlineGameDataSetPanel);
        Go(() => Panels.onlineGameDataSetPanel.OnCreateButtonClicked(), () => Panels.onlinePlayerListPanel);
        Assert.True(found.Count == 0, string.Join('\n', found));

        // The panel is passed as a function because it has to be looked up inside the game's
        // world, and again on each try while waiting.
        void Go(Action there, Func<Component> panel)
        {
            SeveralGames.Do(game, there);
            all.RunUntil(() => game.Ask(() => panel().Object.ActiveInHierarchy && Visit.IsClear()), Patience);
            LookAt(game.Ask(() => panel().Object.Name), game, () => all.Run(0.5f));
        }
    }

    /// <summary>
    /// Leaves the window in the last shape, 2560 x 1080, so the clicks that follow are made in that
    /// one.
    /// </summary>
    void LookAt(string screen, World world, Action pass)
    {
        foreach (var (width, height) in windows)
        {
            world.Screen.Resize(width, height);
            // The layout needs time to follow the new size; measured at once, it could still be
            // the old one.
            pass();
            // ToArray makes the lazy query run inside Ask, while the world is entered, and not
            // later in AddRange.
            found.AddRange(world.Ask(() => Crowding.Find(world.Scenes.Find("Ferrowind")!).Select(pair => $"{screen}, {width} x {height}: {pair}").ToArray()));
        }
    }
}
