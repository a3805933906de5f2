using Prototype.NetworkLobby;
using static Ferrowind.Engine.Interface.Elements;

namespace Ferrowind;

/// The pages of local games. They lie beside the dashboard, whose showing ends the lobby.
static class LanScreens
{
    /// Among the hub's panels.
    public const int HubPanel = 2;

    const int Places = 5;

    public static SceneObject Build(RectTransform screens)
    {
        var all = Cover(screens, "Lan");
        all.Object.Active = false;
        EntranceScreen.Build(all);
        MatchSetupScreen.Build<LANGameDataSetPanel>(all, "UiHostGame", "UiHost",
            (setup, row) => setup.autoFireSwitch = SettingsWindow.Switch(row("UiAutoFire"), () => setup.autoFire, setup.OnAutoFireClicked));
        GamesNearbyScreen.Build(all);
        LobbyScreen.Build<LANPlayerListPanel>(all, Places, (lobby, _) =>
            lobby.playerList = lobby.places.Object.Add<LobbyPlayerList>(list => list.places = lobby.places));
        return all.Object;
    }
}
