using static Ferrowind.Engine.Interface.Elements;
using static Ferrowind.Skin;

namespace Ferrowind;

/// The pages of custom rooms.
static class OnlineScreens
{
    /// Among the hub's panels.
    public const int HubPanel = 1;

    const int MostPlaces = 8;

    public static bool IsOpen => MainMenuManager.Instance.mainmenuPanels[HubPanel].Active;

    public static SceneObject Build(RectTransform screens, RectTransform popups)
    {
        var all = Cover(screens, "Online");
        all.Object.Active = false;
        RoomsScreen.Build(all, popups);
        MatchSetupScreen.Build<OnlineGameDataSetPanel>(all, "UiOpenRoom", "UiCreate",
            (setup, row) => setup.room = row("UiRoom").Headline("", 26, align: TextAlign.Right).Object.Add<LocalizedText>());
        LobbyScreen.Build<OnlinePlayerListPanel>(all, MostPlaces, (lobby, place) =>
        {
            lobby.gameStartingText = Box(place, "Starting", new(660, 100), new(0, 66), Anchor.Bottom).Headline("", 34, align: TextAlign.Centre);
            lobby.arenas = OnlineMazeVotingPanel.Build(lobby.selectedMap.Transform.Parent!, lobby.ShowMatch);
            lobby.fbFriendsInviteButton = PressButton(place, "UiCopyRoomName", new(270, 52), lobby.InviteFrinedButtonClick,
                new(-28, -388), Anchor.TopRight, sign: "squad", letters: 26);
            var label = lobby.fbFriendsInviteButton.Object.GetBelow<Text>(hidden: true)!.Transform;
            var shaking = label.Object.Add<ShakingAnimation>(shakes => (shakes.shakeObject, shakes.destinationValue, shakes.shakingSpeed, shakes.Enabled) =
                ((RectTransform)label, new(0, 0, 7), 0.4f, false));
            lobby.invites = lobby.fbFriendsInviteButton.Object.Add<InviteButton>(invite => invite.requestText = shaking);
        });
        return all.Object;
    }
}
