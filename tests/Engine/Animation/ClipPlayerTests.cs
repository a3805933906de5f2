/*
 * Plays clips in a small scene and reads the position of a child named "gun" to tell how far a
 * clip has come. The constructor builds the world and fetches the player; the tests then start
 * clips and advance time themselves with Step or Run. One clip moves the gun along X and the other
 * along Y, so the axis shows which of them wrote the pose.
 */
using Ferrowind.Engine.Animation;
using Ferrowind.Engine.Assets;

namespace Ferrowind.Tests.Animation;

public sealed class ClipPlayerTests : IDisposable
{
    const float Frame = 1f / 60;

    /// <summary>
    /// The part goes from 0 at the start to 1 at the end, so the gun's X is the time played divided
    /// by 0.2 s.
    /// </summary>
    readonly Clip fire = new Clip("fire", 0.2f).Move("gun", part => new(part, 0, 0));
    readonly Clip reload = new Clip("reload", 1).Move("gun", part => new(0, part, 0));
    readonly World world;
    readonly ClipPlayer player;
    readonly Transform gun;

    public ClipPlayerTests()
    {
        world = Play.Scene(scene =>
        {
            var arms = scene.Add("arms");
            arms.Add<ClipPlayer>();
            arms.Add<Caller>();
            _ = new SceneObject("gun", arms.Transform);
        });
        player = world.Ask(() => world.Scenes.First<ClipPlayer>()!);
        gun = player.Transform[0];
    }

    public void Dispose() => world.Dispose();

    /// <summary>
    /// 0.2 s are 12 frames of 1/60 s, 6 at double speed and 24 at half speed. IsPlaying is checked
    /// before each step, so a clip that ends a frame early fails too.
    /// </summary>
    [Theory]
    [InlineData(1, 12)]
    [InlineData(2, 6)]
    [InlineData(0.5f, 24)]
    public void A_clip_plays_for_exactly_its_length_by_its_speed(float speed, int frames)
    {
        player[fire].Speed = speed;
        player.Play(fire);
        for (int i = 0; i < frames; i++)
        {
            Assert.True(player.IsPlaying);
            world.Step(Frame);
        }
        Assert.False(player.IsPlaying);
        Assert.Equal((0.2f, 1), (player[fire].Length, gun.LocalPosition.X));
    }

    [Fact]
    public void Play_replaces_the_running_clip_and_begins_anew()
    {
        player.Play(reload);
        world.Run(0.5f);
        Assert.Equal(0.5f, gun.LocalPosition.Y, 3);
        player.Play(fire);
        world.Step(Frame);
        // One frame is 1/12 of the clip, about 0.083.
        Assert.Equal(Frame / 0.2f, gun.LocalPosition.X, 3);
        player.Play(reload);
        world.Step(Frame);
        Assert.Equal(Frame, gun.LocalPosition.Y, 3);
    }

    [Fact]
    public void The_last_pose_can_be_shown_at_once()
    {
        player.Play(fire);
        player[fire].NormalizedTime = 1;
        // Sample writes the pose without a step; reaching the end stops the clip only in the step
        // that follows.
        player.Sample();
        Assert.Equal(1, gun.LocalPosition.X);
        Assert.True(player.IsPlaying);
        world.Step(Frame);
        Assert.False(player.IsPlaying);
    }

    [Fact]
    public void A_hidden_player_does_not_go_on_by_itself()
    {
        player.Play(reload);
        world.Run(0.5f);
        player.Object.Active = false;
        player.Object.Active = true;
        world.Run(0.2f);
        Assert.False(player.IsPlaying);
        Assert.Equal(0.5f, gun.LocalPosition.Y, 3);
    }

    [Fact]
    public void Looping_clips_go_on_and_call_their_methods_in_each_run()
    {
        var spin = new Clip("spin", 0.5f) { Loops = true };
        // In 1.1 s the clip of 0.5 s starts at 0, 0.5 and 1.0, while Count is reached at 0.25 and
        // 0.75, hence three notes and two numbers. Caller has no method "Unknown", and that event
        // must not disturb the others.
        spin.Events = [new(0, nameof(Caller.Note)), new(0.25f, nameof(Caller.Count), 3), new(0.3f, "Unknown")];
        player.Play(spin);
        world.Run(1.1f);
        Assert.True(player.IsPlaying);
        Assert.Equal("note 3 note 3 note ", player.Object.Get<Caller>()!.Heard);
    }

    sealed class Caller : Component
    {
        public string Heard = "";

        public void Note() => Heard += "note ";
        public void Count(int number) => Heard += number + " ";
    }
}
