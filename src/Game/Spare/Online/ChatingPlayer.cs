namespace Ferrowind;

/// Somebody to whom one can write, in a list of all.
public sealed class ChatingPlayer : Component
{
    public Toggle playerToggle = null!;
    public Text playerName = null!;
    public Image bg = null!;
    public RoomPlayer photonPlayer = null!;

    public void OnToggleChanged() => bg.Enabled = playerToggle.Value;

    public void RefreshData()
    {
        playerName.Value = PlayerId.Shorten(photonPlayer.Name);
        playerToggle.Value = false;
    }
}
