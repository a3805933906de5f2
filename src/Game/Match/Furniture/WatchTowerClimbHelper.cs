namespace Ferrowind;

/// Carries whoever enters up or down a tower, but for players of other games: those carry them, and tell.
/// The player doesn't see it happen: his screen fades meanwhile.
public sealed class WatchTowerClimbHelper : Component
{
    const float FadeSeconds = 0.5f;

    public Transform? climbUpTeleportPoint, climbDownTeleportPoint;
    public bool climbingUp;

    protected override void OnTriggerEnter(Collider other)
    {
        var player = other.Object.Get<PlayerManager>();
        if (other.Object.Tag is not (Constants.PlayerTag or Constants.EnemyTag)
            || player is { RunsHere: false } or { fpsController.IsWalkingOn: true } // up there he may run into the way down
            || (climbingUp ? climbUpTeleportPoint : climbDownTeleportPoint) is not { } destination) return;
        if (player?.playerId.IsLocalPlayer() == true) ScreenFader.Instance.StartFadeInOut(FadeSeconds, FadeSeconds, null, Carry);
        else this.InvokeActionCancelOnDestroy(Carry, FadeSeconds);

        void Carry()
        {
            if (other.Object.IsDestroyed || player?.IsAlive() == false) return;
            other.Transform.Position = destination.Position;
            player?.fpsController.Live()?.WalkOn();
        }
    }
}
