/*
 * Returns its object to the pool named in poolName, by default the bullets'.
 */
namespace Ferrowind;

public sealed partial class DespawnBackToPool
{
    public string poolName = Constants.BulletPoolName;

    public void DespawnObject() => Pools[poolName].Despawn(Object);
}
