/*
 * Checks how Animator runs layers, transitions, triggers, overrides and changes of controller. For
 * each test the constructor builds a new world holding a bare skeleton, hips, spine and hand,
 * driven by the controller from Body. The clips there hold hips and spine at a constant height,
 * different for each clip, so a bone's Y tells which clip or which mix is playing. The tests set
 * parameters, let time pass with Step or Run, and compare heights and state ids.
 */
using Ferrowind.Engine.Animation;
using Ferrowind.Engine.Assets;

namespace Ferrowind.Tests.Animation;

public sealed class AnimatorTests : IDisposable
{
    const float Frame = 1f / 60;
    /// <summary>
    /// These follow the order of the AddLayer calls in Body.
    /// </summary>
    const int Legs = 0, Chest = 1;

    readonly World world;
    readonly Animator animator;
    readonly AnimatorController controller;
    readonly Transform hips, spine, hand;

    public AnimatorTests()
    {
        controller = Body();
        world = Play.Scene(scene =>
        {
            var body = scene.Add("body");
            body.Add<Animator>(a => a.Controller = controller);
            var hips = new SceneObject("hips", body.Transform).Transform;
            var spine = new SceneObject("spine", hips).Transform;
            var hand = new SceneObject("hand", spine).Transform;
            // The clips from Height don't move the hand, so this 7 must outlast the posing.
            hand.LocalPosition = new(0, 0, 7);
        });
        animator = world.Ask(() => world.Scenes.First<Animator>()!);
        // Found again by child index, because the variables in the scene's lambda hide the fields
        // of the same names.
        hips = animator.Transform[0];
        spine = hips[0];
        hand = spine[0];
    }

    public void Dispose() => world.Dispose();

    /// Legs that stand, walk and jump; a chest that aims, fires and reloads.
    static AnimatorController Body()
    {
        var c = new AnimatorController();
        c.AddParameter("ver", ParameterKind.Float);
        c.AddParameter("jump", ParameterKind.Bool);
        c.AddParameter("rate", ParameterKind.Float, 1);
        c.AddParameter("Shoot", ParameterKind.Trigger);
        c.AddParameter("Reload", ParameterKind.Trigger);

        var legs = c.AddLayer("Legs");
        // The hips' height is 2 × ver between the two clips: 0 when standing, 2 when running.
        var walk = legs.AddState("Walk").Blend("ver", (0, Height("stand", 1, 0)), (1, Height("run", 1, 2)));
        var jump = legs.AddState("Jump", Height("jump", 0.5f, 5));
        var land = legs.AddState("Land", Height("land", 0.3f, 6));
        legs.AnyTo(jump).When("jump");
        jump.To(land).AtEnd();
        land.To(walk).AtEnd().Over(0.1f);
        // A bool, unlike a trigger, isn't used up by its transition. If it stayed set, AnyTo would
        // start the jump again after landing.
        land.OnExit += by => by.SetBool("jump", false);

        // Bound to the spine: this layer's clips move the hips as well, but the hips must keep
        // following Legs.
        var chest = c.AddLayer("Chest", "spine");
        var aim = chest.AddState("aim", Height("aim", 1, 10, loops: true));
        var fire = chest.AddState("fire", Height("fire", 0.2f, 20));
        var reload = chest.AddState("reload", Height("reload", 0.9f, 30));
        fire.SpeedParameter = reload.SpeedParameter = "rate";
        chest.AnyTo(fire).When("Shoot");
        // Reload begins only from aim, whereas Shoot leads to fire from any state of the layer.
        aim.To(reload).When("Reload").Over(0.2f);
        fire.To(aim).AtEnd();
        reload.To(aim).AtEnd();
        return c;
    }

    /// <summary>
    /// The position ignores the progress within the clip, so the expected heights don't depend on
    /// the exact moment.
    /// </summary>
    static Clip Height(string name, float length, float height, bool loops = false) =>
        new Clip(name, length) { Loops = loops }.Move("hips", _ => new(0, height, 0)).Move("spine", _ => new(0, height, 0));

    [Fact]
    public void Upper_layers_move_only_their_own_bones()
    {
        animator.SetFloat("ver", 0.25f);
        world.Step(Frame);
        // Hips: 2 × 0.25 = 0.5 from Legs. Spine: 10 from the aim clip, which covers the 0.5 that
        // Legs gives it.
        Assert.Equal((0.5f, 10), (hips.LocalPosition.Y, spine.LocalPosition.Y));
        Assert.Equal(7, hand.LocalPosition.Z);

        animator.SetLayerWeight(Chest, 0.5f);
        world.Step(Frame);
        // Halfway between 0.5 from Legs and 10 from Chest: (0.5 + 10) / 2 = 5.25.
        Assert.Equal(5.25f, spine.LocalPosition.Y);
    }

    /// <summary>
    /// The fire clip lasts 0.2 seconds, which is 12 frames of 1/60, or 6 at double rate.
    /// </summary>
    [Theory]
    [InlineData(1, 12)]
    [InlineData(2, 6)]
    public void A_timed_state_lasts_as_long_as_its_clip(float rate, int frames)
    {
        animator.SetFloat("rate", rate);
        animator.SetTrigger("Shoot");
        // This step enters the state; the frames are counted from here.
        world.Step(Frame);
        for (int i = 0; i < frames; i++)
        {
            Assert.Equal(Animator.Id("Chest.fire"), animator.State(Chest));
            world.Step(Frame);
        }
        Assert.Equal(Animator.Id("Chest.aim"), animator.State(Chest));
    }

    [Fact]
    public void A_transition_still_shows_the_old_state_and_makes_triggers_wait()
    {
        animator.SetTrigger("Reload");
        world.Run(0.1f);
        Assert.True(animator.InTransition(Chest));
        Assert.Equal((Animator.Id("Chest.aim"), Animator.Id("Chest.reload")), (animator.State(Chest), animator.NextState(Chest)));
        // 0.1 of the 0.2 seconds have passed, so the spine is about halfway from 10 to 30; the
        // range leaves room for a frame more or less.
        Assert.InRange(spine.LocalPosition.Y, 15, 25);

        animator.SetTrigger("Shoot");
        world.Step(Frame);
        // Shoot doesn't break into the running transition; it stays set until that has ended.
        Assert.Equal(Animator.Id("Chest.reload"), animator.NextState(Chest));
        // Long enough to finish the transition and take up Shoot, yet too short for the fire clip
        // to run out.
        world.Run(0.2f);
        Assert.Equal(Animator.Id("Chest.fire"), animator.State(Chest));
        // Taking the transition has used the trigger up.
        Assert.False(animator.GetBool(Animator.Id("Shoot")));
    }

    [Theory] // switched off, or unseen
    [InlineData(true)]
    [InlineData(false)]
    public void An_animator_that_is_off_goes_on_through_its_states(bool byView)
    {
        world.Step(Frame);
        if (byView) animator.PosesUnseen = false;
        else animator.Enabled = false;
        animator.SetBool("jump", true);
        animator.SetTrigger("Shoot");
        // At 0.6 seconds the jump of 0.5 is over and the landing of 0.3 under way, while the shot
        // of 0.2 has gone back to aim.
        world.Run(0.6f);
        // The states went on, but no pose was written: the jump would have lifted the hips to 5.
        Assert.Equal(0, hips.LocalPosition.Y);
        Assert.Equal(Animator.Id("Legs.Land"), animator.State(Legs));
        Assert.Equal(Animator.Id("Chest.aim"), animator.State(Chest));
        // 1.1 seconds in all exceed jump, landing and the last transition, 0.5 + 0.3 + 0.1, so the
        // exit hook has cleared jump.
        world.Run(0.5f);
        Assert.Equal(Animator.Id("Legs.Walk"), animator.State(Legs));
        Assert.False(animator.GetBool(Animator.Id("jump")));
    }

    [Fact]
    public void A_hidden_body_stands_still_and_keeps_its_state()
    {
        animator.SetBool("jump", true);
        world.Step(Frame);
        animator.Object.Active = false;
        // Far longer than the jump's 0.5 seconds, so the state can only last if time stands still
        // for a hidden body.
        world.Run(3);
        Assert.Equal(Animator.Id("Legs.Jump"), animator.State(Legs));
        animator.Object.Active = true;
        world.Run(0.1f);
        Assert.Equal(Animator.Id("Legs.Jump"), animator.State(Legs));
    }

    [Fact]
    public void Bones_moved_by_others_keep_no_offset()
    {
        world.Step(Frame);
        animator.Enabled = false;
        (hips.LocalPosition, hips.LocalRotation, spine.LocalScale) = (new(9, 9, 9), Quaternion.CreateFromYawPitchRoll(1, 1, 1), new(3));
        animator.Enabled = true;
        // No step lies between, so switching on must itself restore the pose, including the
        // rotation and scale that no clip touches.
        Assert.Equal((Vector3.Zero, Quaternion.Identity, Vector3.One), (hips.LocalPosition, hips.LocalRotation, spine.LocalScale));
    }

    [Fact]
    public void Another_controller_begins_anew_and_the_same_one_changes_nothing()
    {
        animator.SetFloat("ver", 1);
        animator.SetTrigger("Reload");
        // Past the transition of 0.2 seconds but within the reload clip of 0.9.
        world.Run(0.5f);
        animator.Controller = controller;
        Assert.Equal(Animator.Id("Chest.reload"), animator.State(Chest));

        // Equal in content but another object, so states and parameters start over; rate returns
        // to its default of 1, not to 0.
        animator.Controller = Body();
        Assert.Equal((0, Animator.Id("Chest.aim"), 0), (animator.GetFloat(Animator.Id("ver")), animator.State(Chest), hips.LocalPosition.Y));
        Assert.Equal(1, animator.GetFloat(Animator.Id("rate")));
    }

    [Fact]
    public void An_override_replaces_by_the_original_name_on_one_body_only()
    {
        var shared = new OverrideController(controller) { ["aim"] = Height("pistol", 1, 40) };
        var own = shared.Copy();
        // The slot is still called aim, though the copy already held the pistol clip there.
        // Writing to the copy must leave shared alone.
        own["aim"] = Height("bow", 1, 50);
        animator.Controller = shared;
        var twin = world.Ask(() => animator.Object.Copy());
        twin.Get<Animator>()!.Controller = own;
        world.Step(Frame);
        Assert.Equal((40, 50), (spine.LocalPosition.Y, twin.Transform[0][0].LocalPosition.Y));

        own["aim"] = null;
        world.Step(Frame);
        // Null brings back the controller's own clip at 10, not the pistol at 40 that the copy
        // began with.
        Assert.Equal(10, twin.Transform[0][0].LocalPosition.Y);
    }

    [Fact]
    public void The_copy_of_a_moving_body_has_the_same_rest_pose()
    {
        animator.SetBool("jump", true);
        world.Step(Frame);
        var twin = world.Ask(() => animator.Object.Copy()).Get<Animator>()!;
        // The copy takes the bones as they stand in the jump, at 5. Rebind must still find the
        // rest height of 0, so that can't have been measured from the copied pose.
        Assert.Equal(5, twin.Transform[0].LocalPosition.Y);
        twin.Rebind();
        Assert.Equal(0, twin.Transform[0].LocalPosition.Y);
    }

    [Fact]
    public void Unknown_parameters_and_layers_do_nothing()
    {
        animator.SetFloat("nothing", 3);
        animator.SetTrigger(-1);
        animator.SetLayerWeight(9, 1);
        // Unknown names and layers read as 0, and writing to them throws nothing.
        Assert.Equal((0, 0), (animator.GetFloat(Animator.Id("nothing")), animator.State(9)));
    }

    [Fact]
    public void Damping_never_overshoots()
    {
        int ver = Animator.Id("ver");
        animator.SetFloat(ver, 1, damping: 0.1f, step: 0.05f);
        // A step of half the damping time covers half the way.
        Assert.Equal(0.5f, animator.GetFloat(ver));
        animator.SetFloat(ver, 1, damping: 0.1f, step: 5);
        // A step of 50 times the damping must stop at the target.
        Assert.Equal(1, animator.GetFloat(ver));
    }

    [Fact]
    public void A_clip_that_carries_its_figure_gives_the_movement_to_the_game()
    {
        // In each loop root travels 3 along z and the hips only 1, so the sum below shows which
        // bone's movement is handed out.
        var walk = new Clip("walk", 1) { Loops = true }.Move("hips", part => new(0, 0, part)).Move("root", part => new(0, 0, part * 3));
        var c = new AnimatorController();
        c.AddLayer("Base").AddState("Walk", walk);
        var root = world.Ask(() => new SceneObject("root", animator.Transform)).Transform;
        animator.Controller = c;
        animator.Transform.LocalAngles = new(0, 90, 0);
        var way = Vector3.Zero;
        for (int i = 0; i < 150; i++)
        {
            world.Step(Frame);
            way += animator.RootMotion;
        }
        // 150 frames are 2.5 seconds, so 2.5 loops × 3 = 7.5, along x because the body is turned
        // by 90 degrees. The jump back at each loop's end must not count.
        Assert.True(Vector3.Distance(new(7.5f, 0, 0), way) < 0.01f, way.ToString());
        // The bone stays in place, since its movement has gone into RootMotion.
        Assert.Equal(Vector3.Zero, root.LocalPosition);
    }

    [Fact]
    public void Another_controller_takes_over_bit_by_bit_and_goes_on_in_the_same_step()
    {
        animator.SetFloat("ver", 1);
        animator.SetTrigger("Shoot");
        world.Run(0.1f);
        var other = Body();
        // Starts the other chest at height 30 while the present one fires at 20, so a sudden
        // change would be seen.
        other.Layers[Chest].First = other.Layers[Chest]["reload"];
        float before = spine.LocalPosition.Y;
        world.Ask(() => { animator.ChangeTo(other, 0.2f); return 0; });
        Assert.Equal(1, animator.GetFloat(Animator.Id("ver")));
        Assert.Equal(Animator.Id("Chest.fire"), animator.State(Chest));
        world.Step(Frame);
        // An even blend moves by 10 × (1/60) / 0.2, about 0.83, in one frame, within the tolerance
        // of 1; a cut would move by 10.
        Assert.Equal(before, spine.LocalPosition.Y, 1f);
        // ver is 1 in both controllers, so either one alone and any mix of them hold the hips at
        // 2.
        Assert.Equal(2, hips.LocalPosition.Y, 0.01f);
    }
}
