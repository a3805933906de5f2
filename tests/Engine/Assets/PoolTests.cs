/*
 * Checks how a pool lends copies of a template, takes them back and forgets them. The constructor
 * registers the template "Shell" and defines the pool "Bullet"; the tests then spawn through the
 * helper at the end and return copies with Despawn. The template carries a Diary, whose text shows
 * which life cycle calls ran since it was last read. Out counts the copies lent at the moment, and
 * Knows tells whether the pool has the template on record.
 */
using Ferrowind.Engine.Assets;

namespace Ferrowind.Tests.Assets;

public sealed class PoolTests : IDisposable
{
    readonly World world;
    readonly SceneObject shell;
    readonly Pool pool;

    public PoolTests()
    {
        world = Play.Scene(_ => { });
        world.Assets.Register("Shell", () =>
        {
            var shell = new SceneObject("shell");
            shell.Add<Diary>();
            // A scale other than 1 shows whether a copy that is lent again gets the template's
            // scale back.
            shell.Transform.LocalScale = new(2);
            return shell;
        });
        shell = world.Assets.Load<SceneObject>("Shell")!;
        world.Pools.Define("Bullet");
        pool = world.Pools["Bullet"];
    }

    public void Dispose() => world.Dispose();

    [Fact]
    public void A_returned_copy_is_lent_again_placed_before_it_is_enabled()
    {
        var gun = world.Ask(() => new SceneObject("gun")).Transform;
        gun.Position = new(5, 0, 0);
        var first = Spawn(Vector3.UnitX);
        Assert.Equal("shell.create shell.enable", world.Ask(Diary.Read));
        Assert.Equal(1, pool.Out(shell));

        first.Transform.LocalScale = new(9);
        pool.Despawn(first);
        // Returning a copy twice must change nothing: the diary shows one disable, and the count
        // stays at 0.
        pool.Despawn(first);
        Assert.Equal("shell.disable", world.Ask(Diary.Read));
        Assert.Equal((0, true), (pool.Out(shell), pool.Knows(shell)));

        // The position is in world space: 7 under a gun at 5 gives a local X of 2. The scale of 9
        // set above is back at 2, and there is no second create.
        var again = Spawn(new(7, 0, 0), gun);
        Assert.Same(first, again);
        Assert.Equal("shell.enable", world.Ask(Diary.Read));
        Assert.Equal((new Vector3(2, 0, 0), new Vector3(2)), (again.Transform.LocalPosition, again.Transform.LocalScale));
        Assert.NotSame(again, Spawn(default));
    }

    [Fact]
    public void A_returned_row_stays_in_its_list()
    {
        var list = world.Ask(() => new SceneObject("list")).Transform;
        var row = Spawn(default, list);
        Spawn(default, list);
        pool.Despawn(row);
        // The returned row keeps its parent and its index of 0, so the rows after it do not move
        // up.
        Assert.Equal((2, 0), (list.Count, row.Transform.Index));
    }

    [Fact]
    public void Foreign_and_destroyed_objects_are_ignored()
    {
        var copy = Spawn(default);
        // Destroying the sole copy takes it off the count and the template off the record, so the
        // later calls have nothing to return.
        copy.DestroyNow();
        pool.Despawn(copy);
        pool.Despawn(null);
        var foreign = world.Ask(() => new SceneObject("foreign"));
        pool.Despawn(foreign);
        Assert.True(foreign.Active);
        Assert.Equal((0, false), (pool.Out(shell), pool.Knows(shell)));
    }

    [Fact]
    public void Preloaded_copies_come_over_several_frames_and_run_only_when_spawned()
    {
        // The copies are made without running anything of theirs, so the diary stays empty until
        // the first spawn.
        world.Ask(() => { pool.Preload(shell, 5, frames: 3); return 0; });
        world.Run(0.1f);
        Assert.Equal((0, true, ""), (pool.Out(shell), pool.Knows(shell), world.Ask(Diary.Read)));

        // Ids rise in the order of creation, so the mark parts preloaded copies from later ones:
        // five spawns come from the stock, and the sixth has to be made anew.
        int last = world.Ask(() => new SceneObject("mark")).Id;
        Assert.Equal([true, true, true, true, true, false], Enumerable.Range(0, 6).Select(_ => Spawn(default).Id < last));
        Assert.StartsWith("shell.create shell.enable", world.Ask(Diary.Read));
    }

    [Fact]
    public void The_next_scene_knows_no_template()
    {
        Spawn(default);
        // One copy is out and another is still to be preloaded when the scene changes; neither may
        // keep the template on record, and the next spawn must not hand out a destroyed copy.
        pool.Preload(shell, 1, frames: 1);
        world.Scenes.Load("Test");
        world.Step(0);
        Assert.False(pool.Knows(shell));
        Assert.False(Spawn(default).IsDestroyed);
    }

    [Fact]
    public void Spawning_is_allowed_while_a_copy_returns()
    {
        var copy = Spawn(default);
        // OnDisable runs inside Despawn, so this spawn happens while the copy is still on its way
        // back. It must get another, active copy and not the one that is returning.
        var heir = copy.Add<Heir>(h => h.Next = () => Spawn(default));
        pool.Despawn(copy);
        Assert.NotNull(heir.Found);
        Assert.NotSame(copy, heir.Found);
        Assert.True(heir.Found!.ActiveInHierarchy);
    }

    SceneObject Spawn(Vector3 position, Transform? parent = null) => world.Ask(() => pool.Spawn(shell, position, Quaternion.Identity, parent));

    sealed class Heir : Component
    {
        public Func<SceneObject>? Next;
        public SceneObject? Found;

        protected override void OnDisable() => Found = Next?.Invoke();
    }
}
