/*
 * Tests how an AudioSource starts, pauses, loops and follows the state of its object. Each test
 * gets a new SoundStage and one source with the one-second clip "shot". Steps of the stage's world
 * move time on, and stage.Heard then shows the voices that reached the device.
 */
using Ferrowind.Engine.Audio;

namespace Ferrowind.Tests;

public sealed class AudioSourceTests : IDisposable
{
    readonly SoundStage stage = new();
    readonly AudioSource source;

    /// <summary>
    /// The stage is made by its field initialiser, before this body runs, so the new object finds a
    /// world to live in.
    /// </summary>
    public AudioSourceTests() => source = new SceneObject("motor").Add<AudioSource>(s => s.Clip = stage.Clip("shot"));

    public void Dispose() => stage.Dispose();

    [Fact]
    public void A_source_pauses_resumes_and_stops()
    {
        source.Play();
        stage.World.Run(0.5f);
        source.Pause();
        stage.Audio.PauseAll(true);
        // Ending the general pause must not wake a source that was paused by itself.
        stage.Audio.PauseAll(false);
        Assert.False(source.IsPlaying);
        stage.World.Run(2);
        source.Play();
        Assert.True(source.IsPlaying);
        Assert.Equal(0.5f, stage.Heard[0].Position, 0.02f);
        source.Stop();
        Assert.False(source.IsPlaying);
        source.Play();
        stage.World.Run(1.1f);
        Assert.False(source.IsPlaying);
    }

    [Fact]
    public void Changes_are_heard_at_once_and_the_category_is_that_of_the_clip()
    {
        source.Loop = true;
        source.Play();
        source.Volume = 0.5f;
        source.Pitch = 2;
        stage.World.Run(3);
        Assert.True(source.IsPlaying);
        Assert.Equal((0.5f, 2), (stage.Heard[0].Loudness, stage.Heard[0].Pitch));
        // The source was given only a clip. "Effects" reaches it because the stage defines the id
        // "shot" with that clip.
        stage.Audio.SetCategory("Effects", 0);
        stage.World.Step(0.01f);
        Assert.Equal(0, stage.Heard[0].Loudness);
    }

    [Fact]
    public void One_that_belongs_to_its_place_sounds_as_long_as_that_shows()
    {
        source.Object.Active = false;
        source.Loop = source.PlaysWhenShown = true;
        for (int i = 0; i < 2; i++)
        {
            Assert.False(source.IsPlaying);
            source.Object.Active = true;
            Assert.True(source.IsPlaying);
            source.Object.Active = false;
        }
    }

    [Fact]
    public void Hiding_ends_a_loop_but_not_a_single_sound()
    {
        source.Loop = true;
        source.Play();
        source.PlayOnce(stage.Clip("shot"));
        source.Object.Active = false;
        stage.World.Step(0.01f);
        Assert.False(Assert.Single(stage.Heard).Loop);
        // A hidden source starts nothing: a loop begun here would still be heard after 1.1 s.
        source.Play();
        stage.World.Run(1.1f);
        Assert.Empty(stage.Heard);
    }
}
