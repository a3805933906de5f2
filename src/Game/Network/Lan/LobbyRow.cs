/*
 * Builds the object for one player's row: the network identity, the player with his number and
 * name, the ready state and the link to the "play" button. The texts start empty and are filled by
 * the components that receive them here.
 */
using Prototype.NetworkLobby;
using static Ferrowind.Engine.Interface.Elements;
using static Ferrowind.Skin;

namespace Ferrowind;

/// How a player looks in the lobby's list.
static class LobbyRow
{
    public const string Template = "lobby/Player";
    const float Width = 200, LightWidth = 42, FromLight = 6;

    public static SceneObject Build()
    {
        var row = SceneObject.Element("LobbyPlayer", null);
        var place = (RectTransform)row.Transform;
        place.SizeDelta = new(Width, LobbyScreen.RowHeight);
        row.Add<LanObject>();
        // The number is shifted by -42 - 6 = -48 from the left anchor.
        row.Add<LobbyPlayer>(player =>
        {
            // On the light, whose colour says how many have come, not who is ready.
            player.playerNumber =
                Box(place, "Number", new(LightWidth, LobbyScreen.RowHeight), new(-LightWidth - FromLight, 0), Anchor.Left).Headline("", 26, align: TextAlign.Centre);
            player.playerNumber.Shadow = Glass.Rim;
            player.playerNameText = Cover(place, "Name", top: 2, bottom: 14).Headline("", 26);
            (player.playerNameText.Plain, player.playerNameText.Fits) = (true, true);
        });
        row.Add<LobbyPlayerInGame>(state => state.readyText = Box(place, "State", new(Width, 14), new(0, 3), Anchor.BottomLeft)
            .Sentence("", 12, Quiet));
        // Looks up LobbyPlayer on this same object, so the row must have one.
        row.Add<LobbyPlayerEventRegister>();
        return row;
    }
}
