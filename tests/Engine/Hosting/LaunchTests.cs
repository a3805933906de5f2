using Ferrowind.Engine.Hosting;
using Ferrowind.Engine.Input;
using Ferrowind.Engine.Interface;

namespace Ferrowind.Tests;

public sealed class LaunchTests
{
    [Fact]
    public void The_program_takes_its_options()
    {
        var options = LaunchOptions.Parse(["--scene", "Showcase", "--size", "800x600", "--seed", "-3", "--frames", "20", "--lan", "50000", "--minutes", "1", "--rooms", "local:50002"]);
        Assert.Equal(("Showcase", 800, 600, -3, 20, 50000, 1, "local:50002"), (options.Scene, options.Width, options.Height, options.Seed, options.Frames, options.LanPort, options.Minutes, options.Rooms));
    }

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
            Elements.Cover(play, "Label").Words("PLAY", 20);
        });
        var script = new PlayScript(["0.5 down W", "1 up W", "1.5 click PLAY", "2 quit"]);
        for (int tenth = 0; tenth < 22; tenth++)
        {
            script.Advance(world, tenth / 10.0);
            world.Step(0.1f);
            Assert.Equal(tenth is >= 5 and < 10, world.Input.KeyHeld(Key.W));
        }
        Assert.Equal(1, clicks);
        Assert.True(world.Device.IsQuitting);
    }
}
