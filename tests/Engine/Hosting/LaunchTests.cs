/*
 * Tests how a game is started and driven from outside: LaunchOptions reads the command line, and
 * PlayScript plays timed lines against a world. A script acts only when Advance is called with the
 * current time, so the tests choose the times themselves and step the world between calls where
 * input has to take effect.
 */
using Ferrowind.Engine.Assets.Files;
using Ferrowind.Engine.Hosting;
using Ferrowind.Engine.Input;
using Ferrowind.Engine.Interface;
using Ferrowind.Engine.Rendering;

namespace Ferrowind.Tests;

public sealed class LaunchTests
{
    [Fact]
    public void The_program_takes_its_options()
    {
        var options = LaunchOptions.Parse(["--scene", "Showcase", "--size", "800x600", "--seed", "-3", "--frames", "20", "--lan", "50000", "--minutes", "1",
            "--rooms", "local:50002"]);
        Assert.Equal(("Showcase", 800, 600, -3, 20, 50000, 1, "local:50002"),
            (options.Scene, options.Width, options.Height, options.Seed, options.Frames, options.LanPort, options.Minutes, options.Rooms));
    }

    /// <summary>
    /// An unknown option, a missing value and a value out of form or range all end in a
    /// FormatException whose message holds the option's name.
    /// </summary>
    [Theory]
    [InlineData("--jump", "high")]
    [InlineData("--scene")]
    [InlineData("--size", "big")]
    [InlineData("--size", "-800x600")]
    [InlineData("--size", "800x99999")]
    [InlineData("--frames", "2.5")]
    [InlineData("--quality", "best")]
    [InlineData("--lan", "80")]
    [InlineData("--minutes", "0")]
    [InlineData("--rooms", "example.com:")]
    public void Wrong_options_are_named(params string[] arguments) =>
        Assert.Contains(arguments[0], Assert.Throws<FormatException>(() => LaunchOptions.Parse(arguments)).Message);

    [Fact]
    public void Who_lacks_a_library_is_told_the_same_as_in_the_readme() =>
        Assert.Contains($"`{LinuxLibraries.Advice}`", File.ReadAllText(Path.Combine(ContentFolders.NextTo(AppContext.BaseDirectory), "../README.md")));

    [Theory]
    [InlineData("W down")]
    [InlineData("1.0 down Hyperspace")]
    [InlineData("1.0 look 5")]
    [InlineData("1.0 view 1 2 3 4 5 far")]
    [InlineData("1.0 dance")]
    [InlineData("1.0 click")]
    public void Wrong_lines_of_a_script_are_named(string line) =>
        Assert.Contains($"Line 2 of the script, \"{line}\"", Assert.Throws<FormatException>(() => new PlayScript(["# a game", line])).Message);

    [Fact]
    public void A_script_plays_on_time()
    {
        var clicks = 0;
        using var world = Play.Scene(scene =>
        {
            var screen = Elements.FullScreen("Menu");
            screen.Object.Add<FreesCursor>();
            var play = Elements.Box(screen, "First", new(100, 40));
            play.Surface();
            play.Object.Add<Button>().Clicked += () => clicks++;
            Elements.Cover(play, "Label").Words("Play", 20);
        });
        // The label reads "Play" but the script says PLAY: a click finds its text whatever the
        // case.
        var script = new PlayScript(["0.5 down W", "1 up W", "1.5 click PLAY", "2 quit"]);
        for (int tenth = 0; tenth < 22; tenth++)
        {
            // The script goes before the step, so a key pressed at 0.5 is already held when step 5
            // is checked, and released at 1 it is up in step 10. The 22 rounds reach 2.1 s, just
            // past the quit.
            script.Advance(world, tenth / 10.0);
            world.Step(0.1f);
            Assert.Equal(tenth is >= 5 and < 10, world.Input.KeyHeld(Key.W));
        }
        Assert.Equal(1, clicks);
        Assert.True(world.Device.IsQuitting);
    }

    /// So that a slow machine needs no other script.
    [Fact]
    public void A_script_waits_for_what_it_awaits()
    {
        using var world = Play.Scene(_ => { });
        var script = new PlayScript(["0.5 await Door", "0.7 quit"]);
        script.Advance(world, 5);
        script.Advance(world, 6);
        using (world.Enter()) _ = new SceneObject("Door");
        // The door is first seen at 7, though awaited from 0.5, so later lines move by 6.5 s. The
        // quit due at 0.7 comes at 7.2: not yet at 7.1, but done by 7.3.
        script.Advance(world, 7);
        script.Advance(world, 7.1);
        Assert.False(world.Device.IsQuitting);
        script.Advance(world, 7.3);
        Assert.True(world.Device.IsQuitting);
    }

    [Fact]
    public void A_script_brings_two_players_face_to_face()
    {
        using var world = Play.Scene(_ =>
        {
            new SceneObject("Host").Transform.Position = new(3, 0, 20);
            // The camera sits on a child, yet it is the guest above it that has to move.
            new SceneObject("Eye", new SceneObject("Guest").Transform).Add<Camera>();
        });
        new PlayScript(["0 visit Host"]).Advance(world, 0);
        var (guest, host) = world.Ask(() => (world.Scenes.Find("Guest")!.Transform, world.Scenes.Find("Host")!.Transform));
        Assert.InRange(Vector3.Distance(guest.Position, host.Position), 1, 10);
        // Forward directions with a product of -1 point in opposite ways. Together with the
        // distance, this puts the guest near the host and turned against its view.
        Assert.Equal(-1, Vector3.Dot(guest.Forward, host.Forward), 0.001f);
    }
}
