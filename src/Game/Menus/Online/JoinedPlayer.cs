using static Ferrowind.Engine.Interface.Elements;
using static Ferrowind.Skin;

namespace Ferrowind;

/// A row of the waiting list.
public sealed class JoinedPlayer : Component
{
    const float Width = 200, NumberWidth = 36;

    public Text rankNo = null!, playerName = null!;

    /// None in the row of a friend who is still expected.
    public RoomPlayer? Player { get; private set; }

    public static JoinedPlayer Build(RectTransform content, RoomPlayer? player, string name)
    {
        var row = Box(content, "JoinedPlayer", new(Width, LobbyScreen.RowHeight));
        return row.With<JoinedPlayer>((joined, _) =>
        {
            joined.Player = player;
            joined.rankNo = Cover(row, "Number").Headline("", 26, Quiet);
            joined.playerName = Cover(row, "Name", left: NumberWidth).Headline("", 26);
            (joined.playerName.Plain, joined.playerName.Fits) = (true, true);
            joined.playerName.Value = PlayerId.Shorten(name);
        });
    }

    public void SetNumber(int number) => rankNo.Value = $" {number}.";
}
