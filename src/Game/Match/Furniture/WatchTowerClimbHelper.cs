namespace Ferrowind;

/// Carries whoever enters up or down a tower, behind a short fade.
public sealed class WatchTowerClimbHelper : Component
{
    const float FadeSeconds = 0.5f;

    public Transform? climbUpTeleportPoint, climbDownTeleportPoint;
    public bool climbingUp;

    protected override void OnTriggerEnter(Collider other)
    {
        if (other.Object.Tag != Constants.PlayerTag || (climbingUp ? climbUpTeleportPoint : climbDownTeleportPoint) is not { } destination) return;
        ScreenFader.Instance.StartFadeInOut(FadeSeconds, FadeSeconds, null, () =>
        {
            if (!other.Object.IsDestroyed) other.Transform.Position = destination.Position;
        });
    }
}
