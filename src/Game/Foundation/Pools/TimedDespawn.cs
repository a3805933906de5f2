namespace Ferrowind;

/// Gives its object back to the pool some time after it was lent.
public sealed class TimedDespawn : MonobehaviorBase
{
    public float delayTime = 4;
    public string poolName = Constants.BulletPoolName;

    float t;

    protected override void OnEnable() => t = 0;

    protected override void OnFrame()
    {
        t += Time.Delta;
        if (t >= delayTime) DespawnAfterTimeMethod();
    }

    public void DespawnAfterTimeMethod() => Pools[poolName].Despawn(Object);
}
