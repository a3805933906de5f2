/*
 * Checks what rays, lines and overlaps of the physics space find. The tests build their things in
 * a Yard without a floor, so that nothing but the named objects can be hit, and they run no step:
 * the queries must see things as they were just placed. The yard's Ray gives back a name or null;
 * where more is needed, a test reads the hit or the list of colliders itself. The last test
 * compares the engine with a plain search through all objects.
 */
using Ferrowind.Engine.Assets;
using Ferrowind.Engine.Physics;

namespace Ferrowind.Tests.Physics;

public sealed class QueryTests
{
    /// <summary>
    /// Box and mesh have the same outline, with half sizes 1, 2 and 3, so they must answer the same
    /// ray alike. The height of 6 takes in the capsule's round ends: its top is at 3, as the
    /// distance of 7 from a start at height 10 shows.
    /// </summary>
    static readonly Dictionary<string, Action<SceneObject>> Shapes = new()
    {
        ["box"] = o => o.Add<BoxCollider>().Size = new(2, 4, 6),
        ["sphere"] = o => o.Add<SphereCollider>().Radius = 2,
        ["capsule"] = o => { var c = o.Add<CapsuleCollider>(); c.Radius = 1; c.Height = 6; },
        ["capsule along x"] = o => { var c = o.Add<CapsuleCollider>(); c.Radius = 1; c.Height = 6; c.Axis = 0; },
        ["cylinder"] = o => { var c = o.Add<CylinderCollider>(); c.Radius = 1; c.Height = 6; },
        ["mesh"] = o => o.Add<MeshCollider>().Mesh = Meshes.Box(new(2, 4, 6)),
    };

    /// <summary>
    /// The last number is the distance to the surface, or -1 for a miss. Pairs just inside and
    /// outside an edge pin the size down: the box ends at z = 3, so 2.9 hits and 3.1 misses. The
    /// slanted ray meets the cylinder's side at x = 1, y = 1, which is 9 away on both axes, so 9 *
    /// 1.414 = 12.728: distances are in world units even if the direction is not of length 1.
    /// </summary>
    [Theory]
    [InlineData("box", 10, 0, 0, -1, 0, 0, 9)]
    [InlineData("box", 0, 10, 2.9, 0, -1, 0, 8)]
    [InlineData("box", 0, 10, 3.1, 0, -1, 0, -1)]
    [InlineData("sphere", 0, 0, -10, 0, 0, 1, 8)]
    [InlineData("capsule", 0, 10, 0, 0, -1, 0, 7)]
    [InlineData("capsule", 10, 1, 0, -1, 0, 0, 9)]
    [InlineData("capsule", 10, 3.1, 0, -1, 0, 0, -1)]
    [InlineData("capsule along x", 0, 10, 0, 0, -1, 0, 9)]
    [InlineData("capsule along x", 10, 0, 0, -1, 0, 0, 7)]
    [InlineData("cylinder", 0.9, 10, 0, 0, -1, 0, 7)]
    [InlineData("cylinder", 1.1, 10, 0, 0, -1, 0, -1)]
    [InlineData("cylinder", 0, 2.9, 10, 0, 0, -1, 9)]
    [InlineData("cylinder", 10, 10, 0, -1, -1, 0, 12.728)]
    [InlineData("mesh", 10, 0, 0, -1, 0, 0, 9)]
    [InlineData("mesh", 0, 10, 2.9, 0, -1, 0, 8)]
    public void A_ray_meets_each_shape_where_it_is(string shape, float x, float y, float z, float dx, float dy, float dz, float expected)
    {
        using var yard = new Yard(withFloor: false);
        // The target stands at x = 5 and the rays are shifted with it, so a shape that ignored its
        // object's place would be missed.
        yard.Thing("target", new(5, 0, 0), Shapes[shape]);

        bool hits = yard.Physics.CastRay(new(x + 5, y, z), new(dx, dy, dz), 100, -1, out var hit);

        Assert.Equal(expected >= 0, hits);
        Assert.Equal(!hits, hit.IsEmpty);
        if (!hits) return;
        Assert.Equal(expected, hit.Distance, 0.002f);
        Assert.True(Vector3.Dot(hit.Normal, new(dx, dy, dz)) < 0);
        Assert.Equal(1, hit.Normal.Length(), 0.001f);
    }

    [Fact]
    public void A_query_sees_the_world_as_it_is_at_the_call()
    {
        using var yard = new Yard(withFloor: false);
        var player = yard.Thing("player", default, _ => { });
        // The arm hangs 2 above the player as its child, so whatever moves, turns or scales the
        // player carries it along. QueryOnly does not hide it from rays.
        var arm = yard.Thing("arm", new(0, 2, 0), o => o.Add<CapsuleCollider>().QueryOnly = true, player.Transform);
        Vector3 from = new(0, 2, -10), ahead = Vector3.UnitZ;
        Assert.Equal("arm", yard.Ray(from, ahead));

        player.Transform.Position = new(20, 0, 0);
        Assert.Null(yard.Ray(from, ahead));
        Assert.Equal("arm", yard.Ray(from + new Vector3(20, 0, 0), ahead));

        player.Transform.Position = default;
        // A quarter turn about z takes the offset (0, 2, 0) to (-2, 0, 0), away from the ray at x
        // = 0, y = 2.
        player.Transform.LocalAngles = new(0, 0, 90); // the arm swings down to the left
        Assert.Null(yard.Ray(from, ahead));
        player.Transform.LocalAngles = default;
        Assert.Equal("arm", yard.Ray(from, ahead));

        arm.Layer = 11;
        // The mask has all bits but 11 and so leaves out just the arm's new layer. The arm stays
        // on that layer, and the later rays find it with the default mask of -1.
        Assert.Null(yard.Ray(from, ahead, mask: ~(1 << 11)));
        arm.Get<CapsuleCollider>()!.Enabled = false;
        Assert.Null(yard.Ray(from, ahead));
        arm.Get<CapsuleCollider>()!.Enabled = true;
        player.Active = false;
        Assert.Null(yard.Ray(from, ahead));
        player.Active = true;
        Assert.Equal("arm", yard.Ray(from, ahead));

        // The arm's centre rises from 2 to 6, so the ray at height 8 meets it only if the collider
        // reaches 2 further up.
        player.Transform.LocalScale = new(3);
        Assert.Equal("arm", yard.Ray(new(0, 8, -10), ahead));
    }

    [Fact]
    public void A_ray_passes_triggers_movers_and_what_it_starts_in()
    {
        // Along z from the origin lie the smoke from 1 to 3, the mover at 5, the capsule at 9 and
        // the wall from 17.5, while the head surrounds the start. All that comes before the
        // capsule has to be passed over.
        using var yard = new Yard(withFloor: false);
        yard.Box("smoke", new(0, 0, 2), new(2), with: o => o.Get<BoxCollider>()!.IsTrigger = true);
        yard.Mover(new(0, -1, 5));
        yard.Box("own head", default, new(1));
        yard.Thing("first-person player", new(0, 0, 9), o => o.Add<CapsuleCollider>());
        yard.Box("wall", new(0, 0, 20), new(5));

        // A direction need not have length 1, and one of zero gives a miss, not an error. With a
        // length of 8 the ray ends before it reaches the capsule at 9.
        Assert.Equal("first-person player", yard.Ray(default, new(0, 0, 30)));
        Assert.Null(yard.Ray(default, Vector3.Zero));
        Assert.Null(yard.Ray(default, Vector3.UnitZ, length: 8));
        // From z = -5 the line comes at the head from outside, so this time the head counts.
        Assert.True(yard.Physics.CastLine(new(0, 0, -5), new(0, 0, 30), -1, out var hit));
        Assert.Equal("own head", hit.Object!.Name);

        hit.Object.DestroyNow();
        // A hit kept from earlier turns empty once its object is destroyed, so it must be read
        // before that.
        Assert.True(hit.IsEmpty);
    }

    [Fact]
    public void A_blast_finds_each_collider_once_and_the_nearest_first()
    {
        // From the origin the ground's top is 2.5 away and the shield's face 3.9, while the far
        // box begins at 8.5, beyond the radius of 6. The shield does not hide the body behind it.
        using var yard = new Yard(withFloor: false);
        yard.Thing("body", new(0, 0, 5), o => { o.Add<CapsuleCollider>(); o.Add<BoxCollider>().Centre = new(0, 3, 0); });
        yard.Box("shield", new(0, 0, 4), new(2, 3, 0.2f));
        yard.Box("smoke", new(0, 0, 1), new(2), with: o => o.Get<BoxCollider>()!.IsTrigger = true);
        yard.Thing("ground", new(0, -3, 0), o => o.Add<MeshCollider>().Mesh = Meshes.Box(new(50, 1, 50)));
        yard.Box("too far", new(0, 0, -9), new(1));

        var found = new List<Collider>();
        yard.Physics.Overlap(default, 6, -1, found);

        // The body comes twice, for its capsule and for its box. The count of distinct colliders
        // shows that it is not one of them given twice.
        Assert.Equal(["ground", "shield", "body", "body"], found.Select(c => c.Name));
        Assert.Equal(4, found.Distinct().Count());
    }

    /// The tree of colliders must find what a search through all of them finds, whatever comes, moves and goes.
    [Fact]
    public void Rays_find_the_nearest_of_many_moving_things()
    {
        using var yard = new Yard(withFloor: false);
        var random = yard.World.Random;
        Vector3 Place() => new(random.Range(-50f, 50f), random.Range(-5f, 5f), random.Range(-50f, 50f));
        var balls = Enumerable.Range(0, 200).Select(i =>
            yard.Thing($"ball {i}", Place(), o => o.Add<SphereCollider>().Radius = random.Range(0.5f, 3f))).ToList();

        for (int i = 0; i < 2000; i++)
        {
            // One round in three switches a ball off or on, the others shift one by up to 5, so
            // single changes must reach the tree before the very next ray.
            var ball = balls[random.Range(0, balls.Count)];
            if (i % 3 == 0) ball.Active = !ball.Active;
            else ball.Transform.Position += random.InSphere() * random.Range(0f, 5f);

            Vector3 from = Place(), direction = Vector3.Normalize(random.InSphere());
            yard.Physics.CastRay(from, direction, 60, -1, out var hit);
            Assert.Equal(NearestAlong(from, direction, 60)?.Name, hit.Object?.Name);
        }

        // Tries the active balls one by one. length shrinks to the nearest entry so far, which
        // drops whatever lies farther, and null means that nothing is within reach.
        SceneObject? NearestAlong(Vector3 from, Vector3 direction, float length)
        {
            SceneObject? first = null;
            foreach (var ball in balls.Where(b => b.Active))
            {
                var to = ball.Transform.Position - from;
                float along = Vector3.Dot(to, direction), radius = ball.Get<SphereCollider>()!.Radius;
                // The square of half the chord that the ray cuts from the ball, negative if it
                // misses. With to = (0, 1, 5), radius 2 and a ray along z, along is 5, root is 4 -
                // 26 + 25 = 3, and the ray enters at 5 - 1.73 = 3.27.
                float root = radius * radius - to.LengthSquared() + along * along;
                // A ball around the start is left out because CastRay passes what it starts in.
                if (to.Length() <= radius || along < 0 || root < 0 || along - MathF.Sqrt(root) > length) continue;
                (first, length) = (ball, along - MathF.Sqrt(root));
            }
            return first;
        }
    }
}
