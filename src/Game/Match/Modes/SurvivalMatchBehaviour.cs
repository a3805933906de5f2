namespace Ferrowind;

/// Nobody comes back; the last one standing may leave through the gate.
public sealed class SurvivalMatchBehaviour : GameModeCommonBehaviour
{
    public SurvivalMatchBehaviour() => (IsRespawnable, CanPlayerOpenGate) = (false, true);
}
