/*
 * Tests the arithmetic of Transform: angles in degrees, positions below a moved, turned and scaled
 * parent, changes of parent and the Moved event. The expected values are worked out by hand and
 * compared through Near, since rotations leave small rounding errors. As in LifecycleTests, the
 * world is entered for the length of each test.
 */
namespace Ferrowind.Tests;

public sealed class TransformTests : IDisposable
{
    readonly World world = Play.World();
    readonly IDisposable stay;

    public TransformTests() => stay = world.Enter();

    public void Dispose()
    {
        stay.Dispose();
        world.Dispose();
    }

    static void Near(Vector3 expected, Vector3 actual) =>
        Assert.True(Vector3.Distance(expected, actual) < 0.001f, $"{expected} expected, {actual} found");

    [Theory] // angles, where the object then looks, and where its right hand is
    [InlineData(0, 90, 0, 1, 0, 0, 0, 0, -1)]
    [InlineData(90, 0, 0, 0, -1, 0, 1, 0, 0)]
    [InlineData(0, 0, 90, 0, 0, 1, 0, 1, 0)]
    [InlineData(30, 200, 300, -0.2962f, -0.5f, -0.8138f, -0.3217f, -0.75f, 0.5780f)]
    public void Angles_turn_right_look_down_and_read_back(float x, float y, float z, float fx, float fy, float fz, float rx, float ry, float rz)
    {
        var t = new SceneObject("t").Transform;
        t.Angles = new(x, y, z);
        // With 90 degrees around y the object looks along x and its right hand points to negative
        // z; with 90 around x it looks straight down.
        Near(new(fx, fy, fz), t.Forward);
        Near(new(rx, ry, rz), t.Right);
        Near(new(x, y, z), t.Angles);
    }

    [Fact]
    public void No_rotation_reads_as_nothing()
    {
        var t = new SceneObject("t").Transform;
        // These tiny negative turns would wrap to just below 360 degrees, but must read as exactly
        // zero.
        t.LocalRotation = Quaternion.CreateFromYawPitchRoll(-1e-6f, -1e-6f, -1e-6f);
        Assert.Equal(Vector3.Zero, t.LocalAngles);
        t.LocalAngles = new(-90, 360, 720);
        // Read back between 0 and 360: -90 becomes 270, while 360 and 720 become 0.
        Near(new(270, 0, 0), t.LocalAngles);
    }

    [Fact]
    public void Children_follow_their_parents()
    {
        var parent = new SceneObject("parent").Transform;
        var child = new SceneObject("child", parent).Transform;
        child.LocalPosition = new(0, 0, 1);
        Near(new(0, 0, 1), child.Position);
        int version = child.Version;

        (parent.Position, parent.Angles, parent.LocalScale) = (new(10, 0, 0), new(0, 90, 0), new(2, 2, 2));
        // The local (0, 0, 1) is scaled to (0, 0, 2), turned to (2, 0, 0) and moved by 10 to x =
        // 12.
        Near(new(12, 0, 0), child.Position);
        Near(new(0, 90, 0), child.Angles);
        Near(new(2, 2, 2), child.WorldScale);
        Near(new(14, 0, 0), child.ToWorld(new(0, 0, 1)));
        Near(new(0, 0, 1), child.ToLocal(new(14, 0, 0)));
        // A direction is turned but neither scaled nor moved, so its length stays 1.
        Near(new(1, 0, 0), child.DirectionToWorld(Vector3.UnitZ));
        // The child itself was not touched; a change of the parent must count for its version too.
        Assert.NotEqual(version, child.Version);

        child.LookAt(new(12, 0, 5));
        Near(Vector3.UnitZ, child.Forward);
        child.Position = Vector3.Zero;
        // The way back: 10 behind the parent along its forward axis, divided by the scale of 2,
        // gives -5.
        Near(new(0, 0, -5), child.LocalPosition);
    }

    [Fact]
    public void A_new_parent_keeps_the_place_in_the_world_or_the_local_one()
    {
        var parent = new SceneObject("parent").Transform;
        (parent.Position, parent.Angles, parent.LocalScale) = (new(1, 2, 3), new(10, 20, 30), new(4, 4, 4));
        var (a, b) = (new SceneObject("a").Transform, new SceneObject("b").Transform);
        foreach (var t in new[] { a, b }) (t.Position, t.Angles) = (new(5, 6, 7), new(40, 50, 60));

        a.SetParent(parent, keepWorld: true);
        b.SetParent(parent, keepWorld: false);
        Near(new(5, 6, 7), a.Position);
        Near(new(40, 50, 60), a.Angles);
        // Keeping the place in the world also keeps the size, although the parent is scaled by 4;
        // b keeps its local values and grows.
        Near(Vector3.One, a.WorldScale);
        Near(new(5, 6, 7), b.LocalPosition);
        Near(new(4, 4, 4), b.WorldScale);
        Assert.Equal((0, 1), (a.Index, b.Index));

        a.Index = 5;
        // An index past the end puts the child last.
        Assert.Equal([b, a], [parent[0], parent[1]]);
        parent.SetParent(a, keepWorld: true); // a circle
        // The parent is refused a place below its own child and stays a root.
        Assert.Null(parent.Parent);
    }

    [Fact]
    public void A_change_is_reported_once_until_the_pose_is_read_again()
    {
        var parent = new SceneObject("parent").Transform;
        var child = new SceneObject("child", parent).Transform;
        int moves = 0;
        child.Moved += () => moves++;
        // Reading the pose arms the report. The two moves below then count as one, until the next
        // reading.
        _ = child.Position;
        parent.Position = Vector3.One;
        parent.Position = Vector3.Zero;
        Assert.Equal(1, moves);
        _ = child.Position;
        parent.LocalScale = new(2, 2, 2);
        // A new scale is reported too, even though the child stays at the same point.
        Assert.Equal(2, moves);
    }
}
