/*
 * Checks the way from the world to the screen and back, the matrices for the graphics library and
 * the choice of the main camera. The tests load a small scene through Play.Scene, directly or by
 * way of Looking, and put their questions to the camera inside world.Ask. The expected numbers
 * rest on a screen of 1280 x 720 points, counted from the bottom left.
 */
using Ferrowind.Engine.Rendering;

namespace Ferrowind.Tests;

public sealed class CameraTests
{
    static World Looking(Action<Camera> set, out Camera camera)
    {
        // A lambda cannot write to an out parameter, so the camera passes through a local. It is
        // set by the time Play.Scene returns, since that loads the scene.
        Camera? made = null;
        var world = Play.Scene(scene => made = scene.Add("Eye").Add<Camera>(set));
        camera = made!;
        return world;
    }

    /// <summary>
    /// With a field of view of 90 degrees, half the screen's height, 360 points, spans 10 at depth
    /// 10. So 5 up is 180 points, which gives 540, and 10 to the right is 360 points, which gives
    /// 1000.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 10, 640, 360, 10)]
    [InlineData(10, 0, 10, 1000, 360, 10)]   // right of the eye is right on the screen
    [InlineData(0, 5, 10, 640, 540, 10)]     // and screen points count from the bottom
    [InlineData(0, 0, -10, 640, 360, -10)]   // behind
    public void Places_in_the_world_are_found_on_the_screen(float x, float y, float z, float screenX, float screenY, float depth)
    {
        using var world = Looking(c => c.FieldOfView = 90, out var camera);
        var seen = world.Ask(() => camera.ToScreen(new(x, y, z)));
        Assert.Equal(screenX, seen.X, 0.01f);
        Assert.Equal(screenY, seen.Y, 0.01f);
        Assert.Equal(depth, seen.Z, 0.001f);
    }

    [Theory]
    [InlineData(false, 1f, 0f)]
    [InlineData(true, 1f, 0f)]
    [InlineData(false, 0.5f, 0.25f)]
    public void A_ray_through_a_screen_point_meets_what_is_seen_there(bool orthographic, float part, float left)
    {
        // The smaller viewport covers 320 to 960 across and 72 to 396 up, so the point (500, 300)
        // lies inside it.
        using var world = Looking(c => (c.Orthographic, c.Viewport) = (orthographic, new(left, 0.1f, part, part * 0.9f)), out var camera);
        world.Ask(() =>
        {
            (camera.Transform.Position, camera.Transform.Angles) = (new(3, 2, -5), new(10, 130, 5));
            var ray = camera.ScreenRay(new(500, 300));
            foreach (float distance in (float[])[0, 7, 60])
            {
                // At distance 0 this is the ray's own start, which must be seen at the same point
                // too.
                var seen = camera.ToScreen(ray.At(distance));
                Assert.Equal(500, seen.X, 0.1f);
                Assert.Equal(300, seen.Y, 0.1f);
            }
            // Ask hands back a value, so the lambda returns one that goes unread.
            return 0;
        });
    }

    [Fact]
    public void The_graphics_library_sees_the_same_picture_with_fronts_clockwise()
    {
        using var world = Looking(_ => { }, out var camera);
        // Vectors are rows here, so the view has to come first and the lens second.
        var lens = world.Ask(() => camera.View * camera.Lens);
        Vector3 Seen(Vector3 place)
        {
            var v = Vector4.Transform(new Vector4(place, 1), lens);
            return new Vector3(v.X, v.Y, v.Z) / v.W;
        }
        // After the division by W, depth must run from -1 at the near plane to 1 at the far one.
        Assert.Equal(-1, Seen(new(0, 0, camera.Near)).Z, 0.001f);
        Assert.Equal(1, Seen(new(0, 0, camera.Far)).Z, 0.001f);
        // The front of a box before the eye; its triangles run so that (b - a) x (c - a) points outwards.
        var box = Shape.Box(new(-1, -1, 5), new(1, 1, 7));
        var front = box.Parts[0].Chunk(3).First(t => t.All(corner => box.Vertices[corner].Z == 5));
        Vector3 a = Seen(box.Vertices[front[0]]), b = Seen(box.Vertices[front[1]]), c = Seen(box.Vertices[front[2]]);
        // With x to the right and y up, a negative z of the cross product means clockwise.
        Assert.True(Vector3.Cross(b - a, c - a).Z < 0);
    }

    [Fact]
    public void The_main_camera_is_the_first_that_draws_to_the_window()
    {
        Camera? weapon = null, picture = null, eye = null;
        using var world = Play.Scene(scene =>
        {
            // Picture has the lowest order but draws to a target, so it is passed over. Eye keeps
            // its default order and still comes before weapon, which was made first but has order
            // 1.
            weapon = scene.Add("Weapon").Add<Camera>(c => c.Order = 1);
            picture = scene.Add("Picture").Add<Camera>(c => (c.Order, c.Target) = (-5, new(64, 64)));
            eye = scene.Add("Eye").Add<Camera>();
        });
        Assert.Same(eye, world.Ask(() => Camera.Main));
        eye!.Enabled = false;
        Assert.Same(weapon, world.Ask(() => Camera.Main));
        weapon!.Object.Active = false;
        Assert.Null(world.Ask(() => Camera.Main));
    }
}
