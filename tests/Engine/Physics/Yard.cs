/*
 * Gives a physics test its own world, with short ways to put things in, cast rays and let time
 * pass. The constructor makes the world and enters it; Dispose leaves it first and disposes of it
 * afterwards, so a test holds the yard in a using. Box and Mover go through Thing, which builds
 * the object and lets the caller add its parts.
 */
using Ferrowind.Engine.Physics;

namespace Ferrowind.Tests.Physics;

/// A world for things with a shape. Everything in it can be built and asked between steps.
sealed class Yard : IDisposable
{
    public const float Frame = 0.02f;

    readonly World world;
    readonly IDisposable stay;

    public Yard(bool withFloor = true, Action<World>? setup = null)
    {
        world = Play.World(setup);
        stay = world.Enter();
        // The world must be entered before anything is built in it. The floor's top lies at y = 0.
        if (withFloor) Box("floor", new(0, -1, 0), new(200, 2, 200));
    }

    public World World => world;
    public PhysicsSpace Physics => world.Physics;

    public SceneObject Box(string name, Vector3 at, Vector3 size, Vector3 angles = default, Action<SceneObject>? with = null) => Thing(name, at, o =>
    {
        o.Transform.LocalAngles = angles;
        o.Add<BoxCollider>().Size = size;
        // Runs after the collider is added, so that the caller can fetch and change it.
        with?.Invoke(o);
    });

    public SceneObject Thing(string name, Vector3 at, Action<SceneObject> with, Transform? parent = null) => SceneObject.Build(() =>
    {
        var o = new SceneObject(name, parent);
        // With a parent this is an offset from it, not a place in the world.
        o.Transform.LocalPosition = at;
        with(o);
        return o;
    });

    /// A soldier's capsule, 3.6 high.
    public CharacterMover Mover(Vector3 at, string name = "mover") => Thing(name, at, o =>
    {
        o.Transform.LocalScale = new(1.8f);
        o.Add<CharacterMover>();
    }).Get<CharacterMover>()!;

    /// <summary>
    /// Null stands for a miss. A mask of -1 has all bits set and takes every layer.
    /// </summary>
    public string? Ray(Vector3 from, Vector3 direction, float length = 100, int mask = -1) =>
        Physics.CastRay(from, direction, length, mask, out var hit) ? hit.Object!.Name : null;

    public void Run(float seconds) => world.Run(seconds, Frame);

    public void Dispose()
    {
        stay.Dispose();
        world.Dispose();
    }
}
