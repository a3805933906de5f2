namespace Ferrowind.Engine.Network;

/// A player in the lobby of a local match: every game has a copy, and it outlives the change of scenes.
public abstract class LanLobbyPlayer : NetworkBehaviour, ILanBehaviour
{
    [NotCopied] bool isReady;

    [field: NotCopied] public int Slot { get; internal set; }
    /// May be taken into the match. The host decides.
    public bool ReadyToBegin
    {
        get => isReady;
        set
        {
            if (isReady == value) return;
            isReady = value;
            OnReadyChanged();
        }
    }

    /// Tells the host that this game's player is ready.
    public void SendReadyToBegin()
    {
        if (IsMine) World.Lan.ReportReady();
    }

    /// In all games.
    protected virtual void OnReadyChanged() { }

    /// Comes on every copy, in all games.
    protected internal virtual void OnEnterLobby() { }
}
