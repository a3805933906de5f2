namespace Ferrowind;

/// Finds the player in the cross-hair, and lets the view be drawn to him when he may be fired at.
public sealed class PlayerDetector : Component
{
    /// What he finds others by.
    public const string TargetLayer = "PlayerDetector";

    const float ExtraRange = 200;

    public PlayerManager player = null!;

    /// The help in aiming is wanted.
    public bool isAutoAimEnabled = true;

    int mask, _detectorLayer;

    [field: NotCopied] public PlayerManager? targetPlayer { get; private set; }
    public bool targetPlayerAvailable { get; private set; }
    public bool canFire { get; private set; }

    /// Told in each step that one aims at something: a player, or none when it is something else that wants to be aimed at.
    public event Action<PlayerManager?>? aimed;

    protected override void OnStart() => (mask, _detectorLayer) = (LayerHolder.RayMask("aimDetector"), World.Layers.Number(TargetLayer));

    protected override void OnPhysicsStep()
    {
        if (!player.autoFireRequired && !player.isTutorialPlayer)
        {
            if (targetPlayer is not null) PlayerChutyo();
            return;
        }
        if (!player.IsLocalPlayer() || !player.IsAlive() || Find() is not { } found) PlayerChutyo();
        else if (found != targetPlayer) Catch(found);
    }

    public void PlayerLeft(PlayerManager left)
    {
        if (left == targetPlayer) PlayerChutyo();
    }

    /// Nobody is in the cross-hair any more.
    public void PlayerChutyo()
    {
        targetPlayer = null;
        targetPlayerAvailable = canFire = false;
        player.playerRotation.Live()?.SetTargetPlayer(null);
    }

    PlayerManager? Find()
    {
        if (player.weaponManager.laserBeam.Live() is not { } sight) return null;
        var ray = sight.GetCorrectRay();
        if (!Physics.CastRay(ray.Origin, ray.Direction, sight.range + ExtraRange, mask, out var hit) || hit.Object?.Layer != _detectorLayer) return null;
        var found = player.playerObjectProvider.GetPlayer(hit.Object.Root.Name);
        aimed?.Invoke(found);
        return found;
    }

    void Catch(PlayerManager found)
    {
        targetPlayer = found;
        if (GameManager.Instance is { isInTutorialScene: true }) return;
        canFire = player.playerAbilityParameters.CanFire(player, found);
        targetPlayerAvailable = canFire && isAutoAimEnabled;
        player.playerRotation.Live()?.SetTargetPlayer(targetPlayerAvailable ? found.head : null);
    }
}
