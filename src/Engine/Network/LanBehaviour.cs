namespace Ferrowind.Engine.Network;

/// A component that speaks with its twins in the other games of a local match. Offline it is nobody's and does no harm.
public abstract class LanBehaviour : Component
{
    public bool IsServer => World.Lan.ServerActive;
    public bool IsClient => World.Lan.ClientActive;
    public bool IsLocalPlayer { get; private set; }

    /// Comes after OnEnable and before OnStart, only on the game whose player this is.
    protected virtual void OnStartLocalPlayer() { }

    /// To be called right after the object was made, in the same frame.
    internal void BecomeLocalPlayer()
    {
        IsLocalPlayer = true;
        OnStartLocalPlayer();
    }
}
