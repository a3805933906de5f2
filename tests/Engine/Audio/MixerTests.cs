/*
 * Tests the Mixer through a SoundStage, which stands in for the sound device and keeps the voices
 * of the latest step. A typical test plays ids, steps the world so that the mixer works out
 * loudness, pan and dullness, and then reads stage.Heard. The listener stays at the origin, so an
 * object's position is also its offset from the ear. The clip "shot" lasts one second and "theme"
 * six.
 */
using Ferrowind.Engine.Audio;
using Ferrowind.Engine.Physics;

namespace Ferrowind.Tests;

public sealed class MixerTests : IDisposable
{
    readonly SoundStage stage = new();

    public void Dispose() => stage.Dispose();

    [Fact]
    public void A_sound_plays_from_the_call_to_the_end_of_its_clip_by_the_games_clock()
    {
        stage.Audio.Play("shot");
        Assert.True(stage.Audio.IsPlaying("shot"));
        stage.World.Run(0.95f, 0.05f);
        Assert.True(stage.Audio.IsPlaying("shot"));
        stage.World.Run(0.05f, 0.05f);
        Assert.False(stage.Audio.IsPlaying("shot") || stage.Audio.Stop("shot"));

        stage.Audio.Play("shot");
        stage.World.Run(0.5f, 0.05f);
        // Half a second of the clip is left, which double pitch plays in 0.25 s: still on after
        // 0.2 s, over after 0.05 s more.
        stage.Audio.SetPitch("shot", 2);
        stage.World.Run(0.2f, 0.05f);
        Assert.True(stage.Audio.IsPlaying("shot"));
        stage.World.Run(0.05f, 0.05f);
        Assert.False(stage.Audio.IsPlaying("shot"));
    }

    [Fact]
    public void Unknown_and_empty_ids_are_silent()
    {
        stage.Audio.Play("");
        stage.Audio.Play("nothing");
        stage.Audio.PlayMusic("nothing");
        stage.Audio.SetBlend("nothing", 1);
        stage.Audio.SetPitch("nothing", 1);
        stage.Audio.SetCategory("nothing", 1);
        Assert.False(stage.Audio.IsPlaying("") || stage.Audio.Stop("nothing"));
    }

    [Fact]
    public void A_distant_sound_is_quieter_as_far_as_its_id_blends()
    {
        var there = new SceneObject("gun").Transform;
        there.Position = new(20, 0, 0);
        stage.Audio.Play("shot", there);
        // A blend counts for sounds started after it is set. The first voice therefore keeps full
        // loudness and the middle of the stage, while the next two fade and move aside. The last
        // has no place, so distance does not touch it.
        stage.Audio.SetBlend("shot", 0.8f);
        stage.Audio.Play("shot", there);
        stage.Audio.Play("shot", there);
        stage.Audio.Play("shot");
        stage.World.Step(0.01f);
        Assert.Equal([1, 0.33f, 0.33f, 1], stage.Heard.Select(voice => MathF.Round(voice.Loudness, 3)));
        Assert.Equal([0, 0.8f, 0.8f, 0], stage.Heard.Select(voice => MathF.Round(voice.Pan, 3)));
    }

    [Theory]
    [InlineData(10, -8)]
    [InlineData(20, -13)]
    [InlineData(60, -19)]
    public void One_hears_how_far_away_a_shot_was(int metres, float decibels)
    {
        var gun = new SceneObject("gun").Transform;
        // Two units of the world make one metre. Decibels are 20 times the base-ten logarithm of
        // loudness, so -13 dB is a loudness of about 0.22.
        gun.Position = new(0, 0, 2 * metres);
        stage.Audio.SetBlend("shot", 0.7f);
        stage.Audio.Play("shot", gun);
        stage.World.Step(0.01f);
        Assert.Equal(decibels, 20 * MathF.Log10(stage.Heard[0].Loudness), 0.5f);
    }

    [Theory]
    [InlineData(5, 0, false)]
    [InlineData(15, 1, false)]
    [InlineData(15, 2, true)]
    [InlineData(40, 2, false)]
    public void What_is_far_away_or_behind_a_wall_sounds_duller(int metres, int dullness, bool isBehindWall)
    {
        // The wall stands halfway, as the gun is at twice this number of units. At 15 metres it
        // raises the dullness from 1 to 2.
        if (isBehindWall) new SceneObject("wall") { Transform = { Position = new(0, 0, metres) } }.Add<BoxCollider>(box => box.Size = new(9, 9, 1));
        stage.Audio.Walls = ~0;
        var gun = new SceneObject("gun").Transform;
        gun.Position = new(0, 0, 2 * metres);
        stage.Audio.SetBlend("shot", 0.7f);
        stage.Audio.Play("shot", gun);
        // A sound without a place stays clear, whatever lies between the others and the ear.
        stage.Audio.Play("shot");
        stage.World.Step(0.01f);
        Assert.Equal([dullness, 0], stage.Heard.Select(voice => voice.Dullness));
    }

    [Fact]
    public void A_motor_grows_clearer_when_one_comes_round_the_corner()
    {
        var wall = new SceneObject("wall") { Transform = { Position = new(0, 0, 8) } };
        wall.Add<BoxCollider>(box => box.Size = new(9, 9, 1));
        stage.Audio.Walls = ~0;
        new SceneObject("motor") { Transform = { Position = new(0, 0, 16) } }
            .Add<AudioSource>(source => (source.Clip, source.Blend, source.Loop, source.PlaysWhenShown) = (stage.Clip("shot"), 1, true, true));
        stage.World.Run(0.1f);
        var (dullness, loudness) = (stage.Heard[0].Dullness, stage.Heard[0].Loudness);
        wall.DestroyNow();
        // The loop is already running when the wall goes, so the mixer has to look for walls again
        // during play. Half a second gives the change time to be heard.
        stage.World.Run(0.5f);
        Assert.Equal((1, 0), (dullness, stage.Heard[0].Dullness));
        Assert.True(loudness < 0.8f * stage.Heard[0].Loudness);
    }

    [Fact]
    public void No_take_is_heard_twice_in_a_row()
    {
        string[] takes = ["sounds/shot", "sounds/theme", "sounds/shot 2"];
        stage.Audio.Define("gun", new() { Clips = takes });
        // Thirty voices stay below the 32 that are heard at once, so the single step below shows
        // them all in the order they were played.
        for (int i = 0; i < 30; i++) stage.Audio.Play("gun");
        stage.World.Step(0.01f);
        var heard = stage.Heard.Select(voice => voice.Clip.Name).ToList();
        Assert.Equal(takes.Length, heard.Distinct().Count());
        Assert.DoesNotContain(heard.Zip(heard.Skip(1)), pair => pair.First == pair.Second);
    }

    [Fact]
    public void Mixing_makes_no_garbage()
    {
        for (int i = 0; i < 40; i++) stage.Audio.Play("shot");
        stage.Audio.Device = null; // the stage keeps what it hears
        // One call ahead of the measurement lets lists grow and code compile, so that these do not
        // count.
        stage.Audio.Follow();
        Assert.Equal(0, Garbage.Of(() =>
        {
            for (int i = 0; i < 100; i++) stage.Audio.Follow();
        }));
        // Needed for cleaning up: SoundStage.Dispose returns at once when the device is not the
        // stage itself, and would leave the world and its folder open.
        stage.Audio.Device = stage;
    }

    [Fact]
    public void A_sound_follows_its_object_and_stays_where_that_was_last_seen()
    {
        var gun = new SceneObject("gun");
        stage.Audio.Play("shot", gun.Transform);
        gun.Transform.Position = new(3, 0, 0);
        stage.World.Step(0.01f);
        gun.Active = false;
        gun.Transform.Position = new(50, 0, 0);
        stage.World.Step(0.01f);
        // Hiding breaks the tie for good: even when the object shows again at 50, the sound stays
        // at 3.
        gun.Active = true;
        stage.World.Step(0.01f);
        Assert.Equal(new Vector3(3, 0, 0), stage.Heard[0].Place);
        gun.DestroyNow();
        stage.World.Step(0.01f);
        Assert.Equal(new Vector3(3, 0, 0), stage.Heard[0].Place);
    }

    [Fact]
    public void Categories_nest_and_act_at_once_and_a_muted_sound_goes_on()
    {
        stage.Audio.PlayMusic("theme");
        stage.Audio.SetCategory("Music", 0.5f);
        stage.Audio.SetCategory("Match", 0.5f);
        stage.Audio.SetCategory("Effects", 0);
        stage.World.Step(0.01f);
        // "theme" is in "Match", which is in "Music", so 0.5 * 0.5 = 0.25. "Effects" lies outside
        // that chain and its 0 has no effect.
        Assert.Equal(0.25f, stage.Heard[0].Loudness);
        stage.Audio.SetCategory("Music", 0);
        stage.World.Run(2);
        Assert.Equal((0, true), (stage.Heard[0].Loudness, stage.Audio.IsPlaying("theme")));
        Assert.Equal(2, stage.Heard[0].Position, 0.05f);
    }

    [Fact]
    public void Music_starts_over_and_ends_the_music_before()
    {
        stage.Audio.PlayMusic("theme");
        stage.World.Run(2);
        stage.Audio.PlayMusic("theme");
        stage.World.Step(0.01f);
        // A second voice would fail Single, and a voice that went on would stand near 2 s.
        Assert.Equal(0.01f, Assert.Single(stage.Heard).Position, 0.001f);
        stage.Audio.PlayMusic("shot");
        Assert.False(stage.Audio.IsPlaying("theme"));
    }

    [Fact]
    public void Everything_can_be_held_where_it_is()
    {
        stage.Audio.Play("shot");
        stage.World.Run(0.5f);
        stage.Audio.PauseAll(true);
        stage.World.Run(3);
        Assert.True(stage.Audio.IsPlaying("shot"));
        stage.Audio.PauseAll(false);
        // The three seconds of pause do not count: 0.5 + 0.4 = 0.9 s is within the clip, and 0.2 s
        // more passes its end.
        stage.World.Run(0.4f);
        Assert.True(stage.Audio.IsPlaying("shot"));
        stage.World.Run(0.2f);
        Assert.False(stage.Audio.IsPlaying("shot"));
    }

    [Fact]
    public void In_a_crowd_only_the_loudest_are_heard()
    {
        stage.Audio.SetBlend("shot", 1);
        for (int i = 1; i <= 40; i++)
        {
            var there = new SceneObject("gun").Transform;
            // 7 and 41 share no factor, so the 40 guns take each distance from 7 to 46 once, in
            // mixed order. The nearest 32 end at 38, which is 6 + 32.
            there.Position = new(0, 0, 6 + i * 7 % 41);
            stage.Audio.Play("shot", there);
        }
        stage.World.Step(0.01f);
        Assert.Equal(32, stage.Heard.Count);
        Assert.All(stage.Heard, voice => Assert.True(voice.Place!.Value.Z <= 6 + 32));
        // Forty plays of one clip prepare it only once.
        Assert.Equal(["shot"], stage.Prepared);
    }
}
