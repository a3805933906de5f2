namespace Ferrowind;

/// Gives its object back to the pool when no camera sees it any more, or when asked to.
public sealed partial class DespawnBackToPool : Component
{
    public bool isOnInvisibleDesawnAllowed = true;

    protected override void OnUnseen()
    {
        if (isOnInvisibleDesawnAllowed) Pools[Constants.BulletPoolName].Despawn(Object);
    }
}
