namespace Ferrowind.Tests;

public sealed class SoundTests : IDisposable
{
    readonly SmallContent content = new();
    readonly AudioManager sound;

    public SoundTests()
    {
        new SceneObject("Profile").Add<DataManager>();
        sound = new SceneObject("Audio").Add<AudioManager>();
    }

    World World => content.World;

    public void Dispose() => content.Dispose();

    [Fact]
    public void What_plays_is_not_begun_again_unless_wanted()
    {
        sound.PlaySFX("beep");
        sound.PlayMusic("tune");
        World.Run(0.6f);
        sound.PlaySFXIfNotPlaying("beep");
        sound.PlayMusic("tune");
        World.Run(0.6f);
        Assert.Equal((false, false), (World.Audio.IsPlaying("beep"), World.Audio.IsPlaying("tune")));

        sound.PlayMusic("tune");
        World.Run(0.6f);
        sound.PlayMusicThoughPlaying("tune");
        World.Run(0.6f);
        Assert.True(World.Audio.IsPlaying("tune"));
    }

    [Fact]
    public void Switched_off_it_neither_starts_nor_stops_anything()
    {
        sound.PlaySFX("beep");
        sound.enableAudio = false;
        sound.PlayMusic("tune");
        Assert.True(sound.StopAudio("beep"));
        Assert.Equal((true, false), (World.Audio.IsPlaying("beep"), World.Audio.IsPlaying("tune")));
        sound.enableAudio = true;
        Assert.True(sound.StopAudio("beep"));
        Assert.False(World.Audio.IsPlaying("beep"));
    }
}
