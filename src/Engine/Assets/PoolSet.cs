/*
 * Keeps one pool for each name, made on definition or at the first request, and tells them all to
 * forget their lost copies whenever a scene is unloaded.
 */
namespace Ferrowind.Engine.Assets;

/// The pools of a world by name.
public sealed class PoolSet
{
    readonly World world;
    readonly Dictionary<string, Pool> pools = [];

    internal PoolSet(World world)
    {
        this.world = world;
        world.Scenes.Unloaded += _ =>
        {
            foreach (var pool in pools.Values) pool.ForgetScene();
        };
    }

    /// <summary>
    /// A name that is already taken keeps its pool, with the copies it has lent.
    /// </summary>
    public void Define(string name) => pools.TryAdd(name, new(world));

    public bool Has(string name) => pools.ContainsKey(name);

    public Pool this[string name]
    {
        get
        {
            if (pools.TryGetValue(name, out var pool)) return pool;
            world.Log.WarningOnce($"There was no pool \"{name}\": it is made now");
            Define(name);
            return pools[name];
        }
    }
}
