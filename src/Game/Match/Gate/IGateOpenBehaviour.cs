namespace Ferrowind;

/// How a gate opens and closes.
public interface IGateOpenBehaviour
{
    void OpenGate(GateController gateController);
    void ResetGate(GateController gateController);
}
