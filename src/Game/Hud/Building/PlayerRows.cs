using static Ferrowind.Engine.Interface.Elements;
using static Ferrowind.Skin;

namespace Ferrowind;

/// The tables in which players are compared. Headings and rows share their columns.
static class PlayerRows
{
    public const float Width = 1180, SmallWidth = 330, Gap = 3;
    const float Height = 32, HeadHeight = 34, Names = 84, Kills = 330, Column = 66, Feats = Kills + 3 * Column + 12;
    const float WidestFeat = 84, Label = 13;
    const int MostFeats = 9;
    const float SmallKills = 226, SmallColumn = 48, SmallSign = 16;

    static readonly Colour dark = new(0.06f, 0.085f, 0.13f, 0.78f), own = new(1, 0.71f, 0.18f, 0.26f);

    /// With a sign over each column.
    public static RectTransform Heading(Transform list, string term, Colour colour)
    {
        var row = Box(list, "Heading", new(Width, HeadHeight));
        Box(row, "Title", new(280, HeadHeight), new(14, 0), Anchor.Left).Headline(term, 26, colour);
        (string Sign, string Term)[] columns = [("skull", "UiKills"), ("close", "UiDeaths"), ("head", "UiHeadShots")];
        foreach (var (i, (sign, name)) in columns.Index())
        {
            var column = Box(row, name, new(Column, HeadHeight), new(Kills + i * Column, 0), Anchor.Left);
            Sign(column, sign, 18, default, Anchor.Top, Quiet);
            Name(column).Object.Add<LocalizedText>(text => text.Term = name);
        }
        foreach (string feat in GamePlayEventSync.Feats)
        {
            var column = Box(row, feat, new(WidestFeat, HeadHeight), default, Anchor.Left);
            Box(column, "Medal", new(22), new(0, 2), Anchor.Top).Picture(World.Current.Assets.Load<Sprite>("UI/" + feat));
            Name(column).Value = feat;
        }
        return row;
    }

    public static ScoreboardPlayer Detailed(Transform list) => Row(list, Width, (player, row) =>
    {
        player.rankText = Cell(row, 10, 34, 22);
        player.cup = Box(row, "Cup", new(24), new(46, 0), Anchor.Left).Picture(null);
        Usual(player, row, Names, 240, Kills, Column);
        player.headShotText = Cell(row, Kills + 2 * Column, Column, 22);
        player.featTexts = [.. GamePlayEventSync.Feats.Select(feat => Glass.Number(Box(row, feat, new(WidestFeat, Height), default, Anchor.Left), 20))];
        row.Object.Add<MedalsUnderPointer>(medals => medals.player = player);
    });

    /// A column for each medal that one of these players has won. Of very many the rarest are left out: the pointer finds them all.
    public static void ShowFeats(IReadOnlyCollection<PlayerManager> players, params RectTransform[] lists)
    {
        var won = GamePlayEventSync.Feats.Select(feat => (Feat: feat, Count: players.Sum(player => player.gamePlayEventSync.CountOf(feat))))
            .Where(feat => feat.Count > 0);
        var shown = won.OrderByDescending(feat => feat.Count).Take(MostFeats).Select(feat => feat.Feat).ToHashSet();
        float width = Math.Min(WidestFeat, (Width - Feats) / Math.Max(1, shown.Count));
        foreach (var list in lists)
            for (int i = 0; i < list.Count; i++)
            {
                int column = 0;
                foreach (string feat in GamePlayEventSync.Feats)
                {
                    var cell = (RectTransform)Utility.GetChildOfName(list[i], feat)!.Transform;
                    cell.Object.Active = shown.Contains(feat);
                    if (cell.Object.Active) cell.Hang(Anchor.Left, new(Feats + (column++ + 0.5f) * width, 0), cell.SizeDelta with { X = width });
                }
            }
    }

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
        row.Surface(colour: dark).TakesPointer = width == Width;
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

    static Text Name(RectTransform column)
    {
        var name = Cover(column, "Name", left: 2, right: 2, top: HeadHeight - Label).Sentence("", 11, Quiet, TextAlign.Centre);
        name.Fits = true;
        return name;
    }

    static Text Cell(RectTransform row, float at, float width, float size) =>
        Glass.Number(Box(row, "Number", new(width, Height), new(at, 0), Anchor.Left), size);
}
