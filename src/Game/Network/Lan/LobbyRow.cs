using Prototype.NetworkLobby;
using static Ferrowind.Engine.Interface.Elements;
using static Ferrowind.Skin;

namespace Ferrowind;

/// How a player looks in the lobby's list.
static class LobbyRow
{
    public const string Template = "lobby/Player";
    const float Width = 200, NumberWidth = 24;

    public static SceneObject Build()
    {
        var row = SceneObject.Element("LobbyPlayer", null);
        var place = (RectTransform)row.Transform;
        place.SizeDelta = new(Width, LobbyScreen.RowHeight);
        row.Add<LanObject>();
        row.Add<LobbyPlayer>(player =>
        {
            player.playerNumber = Cover(place, "Number", top: 2, bottom: 14).Headline("", 26, Quiet);
            player.playerNameText = Cover(place, "Name", left: NumberWidth, top: 2, bottom: 14).Headline("", 26);
            (player.playerNameText.Plain, player.playerNameText.Fits) = (true, true);
        });
        row.Add<LobbyPlayerInGame>(state => state.readyText = Box(place, "State", new(Width - NumberWidth, 14), new(NumberWidth, 3), Anchor.BottomLeft)
            .Sentence("", 12, Quiet));
        row.Add<LobbyPlayerEventRegister>();
        return row;
    }
}
