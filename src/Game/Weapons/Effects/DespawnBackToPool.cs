namespace Ferrowind;

/// Gives its object back to the pool when no camera sees it any more, or when asked to.
public sealed class DespawnBackToPool : Component
{
    public string poolName = Constants.BulletPoolName;
    public bool isOnInvisibleDesawnAllowed = true;

    public void DespawnObject() => Pools[poolName].Despawn(Object);

    protected override void OnUnseen()
    {
        if (isOnInvisibleDesawnAllowed) Pools[Constants.BulletPoolName].Despawn(Object);
    }
}
