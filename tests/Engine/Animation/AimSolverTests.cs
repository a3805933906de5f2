/*
 * Checks that AimSolver turns a chain of bones until the gun on it points at a target. Soldier
 * builds the scene: a body with an Animator and, one below the other, spine, chest and gun. Each
 * test moves the target, lets the solver work by a world step or a direct call of Solve, and
 * measures the remaining angle with Miss.
 */
using Ferrowind.Engine.Animation;
using Ferrowind.Engine.Assets;

namespace Ferrowind.Tests.Animation;

public sealed class AimSolverTests
{
    [Theory]
    [InlineData(3, 1, 4)]
    [InlineData(-5, 4, 1)]
    [InlineData(0.5f, 0, -6)]
    public void The_aimed_object_points_at_the_target_after_the_animation(float x, float y, float z)
    {
        using var world = Play.Scene(Soldier);
        var solver = world.Ask(() => world.Scenes.First<AimSolver>()!);
        solver.Target!.Position = new(x, y, z);
        // Repeated over five steps, so that a turn piling up from one step to the next would show.
        for (int i = 0; i < 5; i++)
        {
            world.Step(0.02f);
            Assert.InRange(Miss(solver), 0, 1);
        }
        solver.Weight = 0;
        world.Step(0.02f);
        // Without weight only the clip acts on the spine, and that holds it at the identity
        // rotation, hence exactly 0.
        Assert.Equal(0, solver.Chain[0].LocalAngles.Y);
    }

    [Fact]
    public void The_pole_axis_is_kept_upwards()
    {
        using var world = Play.Scene(Soldier);
        var solver = world.Ask(() => world.Scenes.First<AimSolver>()!);
        solver.Target!.Position = new(2, 3, 5);
        // Rolls the gun by 60 degrees, whose cosine is 0.5. The first Solve aims without taking
        // the roll out, so Up.Y stays below 0.7.
        solver.Aimed!.LocalAngles = new(0, 0, 60);
        solver.Solve();
        Assert.True(solver.Aimed.Up.Y < 0.7f);
        solver.PoleWeight = 1;
        solver.Solve();
        // Levelness is read from Right, because Up also leans when the gun points at a higher
        // target.
        Assert.True(MathF.Abs(solver.Aimed.Right.Y) < 0.03f, solver.Aimed.Right.ToString());
        Assert.InRange(Miss(solver), 0, 1);
    }

    static void Soldier(SceneBuilder scene)
    {
        // The clip moves nothing visibly, but it resets both bones whenever the animation poses
        // them, so the solver doesn't start from its own last result.
        var aim = new Clip("aim", 1).Move("spine", rotation: _ => Quaternion.Identity).Move("chest", rotation: _ => Quaternion.Identity);
        var controller = new AnimatorController();
        controller.AddLayer("Body").AddState("aim", aim);

        var body = scene.Add("body");
        var spine = new SceneObject("spine", body.Transform).Transform;
        var chest = new SceneObject("chest", spine).Transform;
        var gun = new SceneObject("gun", chest).Transform;
        chest.LocalPosition = Vector3.UnitY;
        // The gun sits off the chest's axis, so turning the chest also shifts the place from which
        // it aims.
        gun.LocalPosition = new(0.4f, 0.3f, 0.5f);
        body.Add<Animator>(a => a.Controller = controller);
        body.Add<AimSolver>(a => (a.Aimed, a.Target, a.Chain) = (gun, scene.Add("target").Transform, [spine, chest]));
    }

    /// Degrees between the gun's direction and the target.
    static float Miss(AimSolver solver)
    {
        var wanted = Vector3.Normalize(solver.Target!.Position - solver.Aimed!.Position);
        // Rounding can bring the dot product of two unit vectors just above 1, where Acos gives
        // NaN.
        return float.RadiansToDegrees(MathF.Acos(Math.Min(1, Vector3.Dot(solver.Aimed.Forward, wanted))));
    }
}
