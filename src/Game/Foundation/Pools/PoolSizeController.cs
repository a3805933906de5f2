namespace Ferrowind;

/// Makes copies of what a map will need, little by little, before the first shot.
public sealed class PoolSizeController : Component
{
    const int FramesForEachCopy = 2;

    public List<PoolItem> poolItems = [];

    public readonly record struct PoolItem(SceneObject prefab, int preloadAmount);

    protected override void OnStart() => SetPoolLimitsOnEnable();

    public void SetPoolLimitsOnEnable()
    {
        var pool = Pools[Constants.BulletPoolName];
        foreach (var (prefab, amount) in poolItems.DistinctBy(item => item.prefab))
            if (!pool.Knows(prefab)) pool.Preload(prefab, amount, amount * FramesForEachCopy);
    }
}
