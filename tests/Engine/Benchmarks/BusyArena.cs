/*
 * Builds a crowded arena and measures what running it costs in processor time, garbage and slowest
 * frame. Measure calls Create, which defines and loads a scene through Build, and then steps the
 * world at 60 frames a second. In each frame Runner gives soldiers new goals and swings their
 * bones, while Referee casts rays and now and then throws a crate. Random choices come from the
 * world's own generator with a fixed seed, so changing the number or order of draws changes the
 * arena.
 */
using System.Diagnostics;
using System.Globalization;
using Ferrowind.Engine.Navigation;
using Ferrowind.Engine.Physics;

namespace Ferrowind.Tests.Benchmarks;

/// What a busy match asks of the engine in each frame: eight soldiers who run about, with bones that move and 15 hit boxes each,
/// 300 things that stand, 40 that are pushed about, and 200 rays. A second of it should cost 50 ms of one core at most.
public static class BusyArena
{
    const int Soldiers = 8, Standing = 300, Loose = 40, Rays = 200, Bones = 15;
    const float Half = 60, Frame = 1f / 60;

    /// Lets some seconds pass and tells what one of them costs.
    public static string Measure(int seconds = 20)
    {
        var load = Stopwatch.StartNew();
        using var world = Create();
        double loading = load.Elapsed.TotalMilliseconds;
        world.Run(30); // until the code is compiled for good

        // Both starting values are read after the warm-up, so loading and early compiling are left
        // out. The memory is that of this thread only, whereas the processor time covers the whole
        // process.
        long memory = GC.GetAllocatedBytesForCurrentThread();
        var used = Environment.CpuUsage.TotalTime;
        double slowest = 0;
        for (int i = 0; i < seconds * 60; i++)
        {
            long start = Stopwatch.GetTimestamp();
            world.Step(Frame);
            slowest = Math.Max(slowest, Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        }
        double total = (Environment.CpuUsage.TotalTime - used).TotalMilliseconds;
        memory = GC.GetAllocatedBytesForCurrentThread() - memory;
        // Totals are divided by the seconds of game time, not of real time: 1000 ms of work for 20
        // seconds gives 50. The number of seconds must not be 0, as the garbage is divided in
        // whole numbers.
        return string.Create(CultureInfo.InvariantCulture, $"busy arena: {total / seconds:f1} ms of processor time a second, ")
            + string.Create(CultureInfo.InvariantCulture,
                $"slowest frame {slowest:f1} ms, {memory / seconds} bytes of garbage a second, loaded in {loading:f0} ms");
    }

    public static World Create()
    {
        var world = World.Create(new() { Setup = w => w.Scenes.Define("BusyArena", _ => Build(w)), Seed = 7 });
        world.Scenes.Load("BusyArena");
        // The first frame is stepped here, so that Measure counts it as loading.
        world.Step(Frame);
        return world;
    }

    static void Build(World world)
    {
        var random = world.Random;
        Box("floor", new(0, -1, 0), new(2 * Half, 2, 2 * Half));
        // Starts at 1 because the floor is the first of the 300 standing things. Its top lies at
        // height 0.
        for (int i = 1; i < Standing; i++)
        {
            float height = random.Range(1f, 8f);
            // The centre is at half the height, so the wall stands on the floor.
            var wall = Box("wall", Place(height / 2), new(random.Range(1f, 8f), height, random.Range(0.5f, 3f)));
            wall.Transform.LocalAngles = new(0, random.Range(0, 4) * 45, 0);
        }
        // ToArray makes the crates now and once. Left as a lazy query, they would be made anew at
        // each reading.
        var crates = Enumerable.Range(0, Loose).Select(_ => Box("crate", Place(10), new(1.5f)).Add<RigidBody>(b => b.Mass = 5)).ToArray();
        var soldiers = Enumerable.Range(0, Soldiers).Select(_ => Soldier(Place(0.1f))).ToArray();
        new SceneObject("referee").Add<Referee>(r => (r.Crates, r.Soldiers) = (crates, soldiers));

        // Keeps 5 units from the edge, so places run from -55 to 55.
        Vector3 Place(float height) => new(random.Range(5 - Half, Half - 5), height, random.Range(5 - Half, Half - 5));
    }

    static SceneObject Box(string name, Vector3 at, Vector3 size)
    {
        var box = new SceneObject(name);
        box.Transform.LocalPosition = at;
        box.Add<BoxCollider>(b => b.Size = size);
        return box;
    }

    static Transform Soldier(Vector3 at)
    {
        var soldier = new SceneObject("soldier");
        soldier.Transform.LocalPosition = at;
        soldier.Transform.LocalScale = new(1.8f);
        soldier.Add<CharacterMover>();
        soldier.Add<NavigationAgent>(a => (a.Speed, a.Acceleration) = (8, 30));
        var bone = soldier.Transform;
        for (int i = 0; i < Bones; i++)
        {
            // Each fourth bone starts a new limb at the soldier itself: bones 0 to 3, 4 to 7, 8 to
            // 11 and 12 to 14 form four chains.
            var next = new SceneObject("bone", i % 4 == 0 ? soldier.Transform : bone);
            next.Transform.LocalPosition = new(0, 0.4f, 0);
            next.Add<CapsuleCollider>(c => (c.Radius, c.Height, c.QueryOnly) = (0.1f, 0.45f, true));
            next.Add<RigidBody>(b => b.Kinematic = true); // would fall as a ragdoll
            // Bones 4, 8 and 12 hang on the soldier and not on the bone before, so they get no
            // joint to it.
            if (next.Transform.Parent == bone) next.Add<Joint>(j => j.To = bone.Object.Get<RigidBody>());
            bone = next.Transform;
        }
        // Comes after the bones, since its OnCreate gathers those that exist by then.
        soldier.Add<Runner>();
        return soldier.Transform;
    }

    /// Runs from place to place and moves all its bones.
    sealed class Runner : Component
    {
        /// <summary>
        /// Gathered once, so that no frame has to search the object tree.
        /// </summary>
        readonly List<Transform> bones = [];

        protected override void OnCreate() => bones.AddRange(Object.GetAllBelow<CapsuleCollider>().Select(c => c.Transform));

        protected override void OnFrame()
        {
            var agent = Object.Get<NavigationAgent>()!;
            if (!agent.HasPath) agent.Destination = new(World.Random.Range(-Half, Half), 0, World.Random.Range(-Half, Half));
        }

        protected override void OnLateFrame()
        {
            // Swings up to 0.3 radians each way, a full swing taking about 0.8 s.
            float swing = MathF.Sin((float)Time.Now * 8) * 0.3f;
            foreach (var bone in bones) bone.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitX, swing);
        }
    }

    /// Looks everywhere, and throws the loose things about so that some always move.
    sealed class Referee : Component
    {
        public RigidBody[] Crates = [];
        public Transform[] Soldiers = [];
        double nextThrow;

        protected override void OnStart() => World.Navigation.Build(new(new(-Half, -5, -Half), new(Half, 20, Half)), -1);

        protected override void OnFrame()
        {
            for (int i = 0; i < Rays; i++)
            {
                var eye = Soldiers[i % Soldiers.Length].Position + new Vector3(0, 3, 0);
                // Each round of rays aims one soldier further on: with eight of them, ray 0 goes
                // from soldier 0 to 1 and ray 8 from 0 to 2.
                var aim = Soldiers[(i + 1 + i / Soldiers.Length) % Soldiers.Length].Position + new Vector3(0, 2, 0);
                Physics.CastRay(eye, aim - eye + World.Random.InSphere(), 80, -1, out _);
            }
            if (Time.Now < nextThrow) return;
            nextThrow = Time.Now + 0.25;
            // For a crate of mass 5, the upward part of 40 adds a speed of 8, and the random part
            // sends it sideways.
            Crates[World.Random.Range(0, Crates.Length)].Push(World.Random.InSphere() * 60 + new Vector3(0, 40, 0), ForceKind.Impulse);
        }
    }
}
