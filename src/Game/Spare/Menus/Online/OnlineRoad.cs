namespace Ferrowind;

public sealed partial class OnlineRoad
{
    /// From the scoreboard straight into another match of the same mode.
    public void OtherRoomJoinProcess()
    {
        if (World.Rooms.InRoom) return;
        Screen.EnableLoadingScreen(true, null, Fade, Fade, () =>
        {
            Scenes.Unload(Scenes.ActiveName);
            Hub.scoreboardPanel.Object.Active = false;
            Network.IsQuickJoin = true;
            Routines.Run(Network.JoinRoomOnLobbyJoined(), Life.UntilDestroyed, Network.Object);
        }, DataManager.Instance.permanentScreen, "");
    }
}
