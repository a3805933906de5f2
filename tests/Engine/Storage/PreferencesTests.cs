namespace Ferrowind.Tests;

public sealed class PreferencesTests : IDisposable
{
    readonly TemporaryFolder folder = new();

    public void Dispose() => folder.Dispose();

    World Open() => World.Create(new() { Setup = _ => { }, DataFolder = folder.Path });

    [Fact]
    public void Values_outlast_the_program()
    {
        const string awkward = "Zoë \"the\n fox\" \t 100% \ud83d\ude00";
        using (var world = Open())
        {
            var preferences = world.Preferences;
            Assert.Equal((7, 0.5f, "none"), (preferences.GetInt("a", 7), preferences.GetFloat("b", 0.5f), preferences.GetText(awkward, "none")));
            preferences.Set("a", -3);
            preferences.Set("b", 0.1f);
            preferences.Set(awkward, awkward);
            preferences.Set("", "");
            preferences.Set("gone", 1);
            preferences.Delete("gone");
            Assert.Equal(-3, preferences.GetInt("a"));
        }
        using (var world = Open())
        {
            var preferences = world.Preferences;
            Assert.Equal((-3, 0.1f, awkward), (preferences.GetInt("a"), preferences.GetFloat("b"), preferences.GetText(awkward)));
            Assert.True(preferences.Has("") && !preferences.Has("gone"));
        }
    }

    [Fact]
    public void Changes_are_written_within_a_second_without_being_asked()
    {
        using var world = Open();
        world.Preferences.Set("volume", 3);
        world.Run(1);
        Assert.True(SpinWait.SpinUntil(() => File.Exists(folder.File("player.data")), TimeSpan.FromSeconds(30)));
        Assert.Contains("volume 3", File.ReadAllText(folder.File("player.data")));
    }
}
