using static Ferrowind.Engine.Interface.Elements;
using static Ferrowind.Skin;

namespace Ferrowind;

/// The tables in which players are compared. Headings and rows share their columns.
static class PlayerRows
{
    public const float Width = 1180, SmallWidth = 330, Gap = 3;
    const float Height = 32, HeadHeight = 34, Names = 84, Kills = 330, Column = 66, Feats = Kills + 3 * Column + 12, FeatColumn = 39.5f;
    const float SmallKills = 226, SmallColumn = 48, SmallSign = 16;

    static readonly Colour dark = new(0.06f, 0.085f, 0.13f, 0.78f), own = new(1, 0.71f, 0.18f, 0.26f);

    /// With a sign over each column.
    public static RectTransform Heading(Transform list, string term, Colour colour)
    {
        var row = Box(list, "Heading", new(Width, HeadHeight));
        Box(row, "Title", new(280, HeadHeight), new(14, 0), Anchor.Left).Headline(term, 26, colour);
        string[] signs = ["skull", "close", "head"];
        for (int i = 0; i < signs.Length; i++) Sign(row, signs[i], 20, new(Kills + (i + 0.5f) * Column - 10, 0), Anchor.Left, Quiet);
        int number = 0;
        foreach (string feat in GamePlayEventSync.Feats)
            Box(row, feat, new(30), new(Feats + (number++ + 0.5f) * FeatColumn - 15, 0), Anchor.Left).Picture(SpriteManager.Instance.LoadSpriteAtPath("UI/" + feat));
        return row;
    }

    public static ScoreboardPlayer Detailed(Transform list) => Row(list, Width, (player, row) =>
    {
        player.rankText = Cell(row, 10, 34, 22);
        player.cup = Box(row, "Cup", new(24), new(46, 0), Anchor.Left).Picture(null);
        Usual(player, row, Names, 240, Kills, Column);
        player.headShotText = Cell(row, Kills + 2 * Column, Column, 22);
        player.featTexts = [.. GamePlayEventSync.Feats.Select((_, i) => Cell(row, Feats + i * FeatColumn, FeatColumn, 20))];
    });

    /// A full house is shown smaller, and lies over nothing.
    public static void Fit(RectTransform list, float room) =>
        list.LocalScale = new(Math.Min(1, room / (HeadHeight + (list.Count - 1) * (Gap + Height))));

    /// For the dead, who only want to know who leads.
    public static ScoreboardPlayer Short(Transform list) => Row(list, SmallWidth, (player, row) => Usual(player, row, 14, 200, SmallKills, SmallColumn));

    public static void ShortHeading(Transform parent, Vector2 at)
    {
        var row = Box(parent, "Heading", new(SmallWidth, SmallSign), at, Anchor.TopLeft);
        Sign(row, "skull", SmallSign, new(SmallKills + (SmallColumn - SmallSign) / 2, 0), Anchor.Left, Quiet);
        Sign(row, "close", SmallSign, new(SmallKills + SmallColumn + (SmallColumn - SmallSign) / 2, 0), Anchor.Left, Quiet);
    }

    static ScoreboardPlayer Row(Transform list, float width, Action<ScoreboardPlayer, RectTransform> fill) => SceneObject.Build(() =>
    {
        var row = Box(list, "Player", new(width, Height));
        row.Picture(null, dark);
        var player = row.Object.Add<ScoreboardPlayer>();
        var border = Cover(row, "border");
        border.Picture(null, own);
        Box(border, "Edge", new(3, Height), default, Anchor.Left).Picture(null, Amber);
        player.border = border.Object;
        fill(player, row);
        return row.Object;
    }).Get<ScoreboardPlayer>()!;

    static void Usual(ScoreboardPlayer player, RectTransform row, float nameAt, float nameWidth, float killsAt, float column)
    {
        player.playerNameText = Box(row, "Name", new(nameWidth, Height), new(nameAt, 0), Anchor.Left).Sentence("", 16);
        (player.playerNameText.Plain, player.playerNameText.Fits, player.playerNameText.Bold) = (true, true, true);
        player.killsText = Cell(row, killsAt, column, 24);
        player.deathText = Cell(row, killsAt + column, column, 24);
    }

    static Text Cell(RectTransform row, float at, float width, float size) => Glass.Number(Box(row, "Number", new(width, Height), new(at, 0), Anchor.Left), size);
}
