namespace Ferrowind;

public sealed partial class LANGameDataSetPanel
{
    /// The arena that one has chosen, or that of the host whom one has joined.
    public string mapName => MapHolder.Instance.Find(Session.Instance.Mazename)?.word ?? "";
}
