/*
 * Puts jointed bodies through the simulation and checks that the joints hold, stop at their limits
 * and leave no trace afterwards. Two tests take soldiers from Skeleton.Build, which come with
 * colliders off and kinematic bodies, run them for a moment in that state, and then call Die to
 * hand them over to the physics. The hinge test makes a single joint of its own and reads the
 * angle at which it stops.
 */
using Ferrowind.Engine.Physics;

namespace Ferrowind.Tests.Physics;

public sealed class RagdollTests
{
    /// <summary>
    /// Makes a posed skeleton a ragdoll. The push comes last, since a body that is still kinematic
    /// does not answer to forces.
    /// </summary>
    static void Die(SceneObject soldier, Vector3 push)
    {
        foreach (var collider in soldier.GetAllBelow<Collider>()) collider.Enabled = true;
        var bodies = soldier.GetAllBelow<RigidBody>();
        foreach (var body in bodies) body.Kinematic = false;
        bodies[0].Push(push, ForceKind.Impulse);
    }

    [Fact]
    public void Ragdolls_hold_together_and_come_to_rest()
    {
        using var yard = new Yard();
        // The twelve steps go down from a height of 6 to 0.5 between z = 3.5 and 15.5. The landing
        // ends where they begin, with its top at 6.5, and there the soldiers stand.
        for (int i = 0; i < 12; i++) yard.Box("step", new(0, 6 - i * 0.5f - 5, 4 + i), new(40, 10, 1));
        yard.Box("landing", new(0, 1.5f, -2), new(40, 10, 11));
        var soldiers = Enumerable.Range(0, 8).Select(i => Skeleton.Build(yard, $"soldier {i}", new(i * 4 - 14, 6.5f, 1))).ToList();
        var joints = soldiers.SelectMany(s => s.GetAllBelow<Joint>()).ToList();
        var rest = joints.ToDictionary(j => j, j => j.Transform.LocalPosition);
        yard.Run(0.1f);

        // The forward push grows from 60 to 270, so the eight take different falls.
        for (int i = 0; i < soldiers.Count; i++) Die(soldiers[i], new(0, 30, 60 + 30 * i));
        float widest = 0;
        for (int i = 0; i < 400; i++)
        {
            yard.Run(0.02f);
            // Local positions are measured below a root of scale 1.8, so the factor gives the gap
            // in world units.
            widest = MathF.Max(widest, joints.Max(j => Vector3.Distance(j.Transform.LocalPosition, rest[j]) * 1.8f));
        }

        Assert.True(widest < 0.4f, $"A joint opened {widest}");
        foreach (var body in soldiers.SelectMany(s => s.GetAllBelow<RigidBody>()))
        {
            // Without a tolerance: after 8 seconds the bodies must have stopped altogether, not
            // just slowed down.
            Assert.Equal(0, body.Velocity.Length());
            Assert.True(body.Transform.Position.Y > 0);
        }
    }

    [Theory]
    [InlineData(1, 90)]
    [InlineData(-1, -10)]
    public void A_hinge_bends_between_its_limits(int way, float limit)
    {
        using var yard = new Yard(withFloor: false);
        // At a mass of 1000 the upper box hardly yields to the torque that works on the lower one.
        var upper = yard.Box("upper", default, new(0.5f, 2, 0.5f), with: o => o.Add<RigidBody>(b => (b.Gravity, b.Mass) = (false, 1000)));
        var lower = yard.Thing("lower", new(0, 2, 0), o =>
        {
            o.Add<BoxCollider>().Size = new(0.5f, 2, 0.5f);
            o.Add<RigidBody>(b => b.Gravity = false);
            o.Add<Joint>(j => (j.To, j.Axis, j.Least, j.Most) = (upper.Get<RigidBody>()!, Vector3.UnitX, -10, 90));
        }, upper.Transform);
        for (int i = 0; i < 100; i++)
        {
            lower.Get<RigidBody>()!.Turn(new(way * 20, 0, 0), ForceKind.Force);
            yard.Run(0.02f);
        }
        // The turn of the lower box as seen from the upper one. It is about x, so x = w = 0.707
        // gives 2 * 45 = 90 degrees.
        var turn = Quaternion.Conjugate(upper.Transform.Rotation) * lower.Transform.Rotation;
        Assert.Equal(limit, float.RadiansToDegrees(2 * MathF.Atan2(turn.X, turn.W)), 5f);
    }

    [Fact]
    public void Back_to_life_no_bone_keeps_an_offset()
    {
        using var yard = new Yard();
        var soldier = Skeleton.Build(yard, "soldier", default);
        var bones = soldier.GetAllBelow<RigidBody>();
        var alive = bones.Select(b => (b.Transform.LocalPosition, b.Transform.LocalRotation)).ToList();
        yard.Run(0.1f);
        Die(soldier, new(50, 0, 0));
        yard.Run(2);
        // Shows that the fall did move a bone; otherwise the comparison at the end would prove
        // nothing.
        Assert.NotEqual(alive[3], (bones[3].Transform.LocalPosition, bones[3].Transform.LocalRotation));

        foreach (var body in bones) body.Kinematic = true;
        yard.Run(0.1f);
        Assert.Equal(alive, bones.Select(b => (b.Transform.LocalPosition, b.Transform.LocalRotation)));
    }
}
