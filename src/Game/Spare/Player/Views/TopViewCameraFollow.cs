namespace Ferrowind;

public sealed partial class TopViewCameraFollow
{
    /// Leaves the player for a look round.
    public void EnableNavigation(bool on) => _isNavigationTurnedOn = on;

    public bool IsCameraInNavigationMode() => _isNavigationTurnedOn;
}
