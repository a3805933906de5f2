namespace Ferrowind;

/// Decides when a bot pulls the trigger.
public sealed class GunScript : Component
{
    public void AssignTarget(Transform newTarget, Transform newLOSTarget) { }
    public void EndEngage() { }
    public void StartFiring() { }
}
