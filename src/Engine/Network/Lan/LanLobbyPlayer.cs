namespace Ferrowind.Engine.Network;

/// A player in the lobby of a local match: every game has a copy, and it outlives the change of scenes.
public abstract class LanLobbyPlayer : NetworkBehaviour, ILanBehaviour
{
    [field: NotCopied] public int Slot { get; internal set; }
    /// May be taken into the match. The host decides.
    [field: NotCopied] public bool ReadyToBegin { get; set; }

    /// Tells the host that this game's player is ready.
    public void SendReadyToBegin()
    {
        if (IsMine) World.Lan.ReportReady();
    }

    /// Comes on every copy, in all games.
    protected internal virtual void OnEnterLobby() { }
}
