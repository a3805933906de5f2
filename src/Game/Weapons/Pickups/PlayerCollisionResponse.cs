namespace Ferrowind;

/// Tells what lies within the player's reach.
public sealed class PlayerCollisionResponse : Component
{
    const float Reach = 0.8f, SecondsBeforeReaching = 0.5f;

    [NotCopied] public IPlayerCollisionResponse? collisionResponse;

    public static void Add(SceneObject player)
    {
        var reach = new SceneObject("PickupTrigger", player.Transform);
        reach.Transform.LocalPosition = Vector3.UnitY;
        reach.Add<SphereCollider>(sphere => (sphere.Radius, sphere.IsTrigger) = (Reach, true));
        reach.Add<PlayerCollisionResponse>();
    }

    protected override void OnStart() => this.InvokeActionCancelOnDestroy(SetTriggerLayer, SecondsBeforeReaching);
    protected override void OnTriggerEnter(Collider other) => collisionResponse?.CollisionOccured(Object.Root.Transform, other.Transform);
    protected override void OnTriggerExit(Collider other) => collisionResponse?.CollisionExited(Object.Root.Transform, other.Transform);

    /// The player has given all his parts his own layer.
    void SetTriggerLayer() => Object.SetLayer(World.Layers.Number(WeaponForPickUp.LayerName), includeChildren: true);
}
