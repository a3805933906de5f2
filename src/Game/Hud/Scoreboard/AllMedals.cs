using static Ferrowind.Engine.Interface.Elements;
using static Ferrowind.Skin;

namespace Ferrowind;

/// All medals that there are, and how often one player has won each.
public sealed class AllMedals : Component
{
    const int Lines = 2;
    const float Medal = 34, Margin = 14, Within = 10; // the panel has no square corners

    static readonly Colour missing = Colour.White.WithAlpha(0.3f);

    readonly List<(Image Medal, Text Name, Text Count)> cells = [];

    public static AllMedals Build(RectTransform cover, Vector2 size, Vector2 at) =>
        Box(cover, nameof(AllMedals), size, at, Anchor.Bottom).With<AllMedals>((all, box) =>
        {
            Cover(box, "Ground", Within, Within, Within, Within).Picture(null, Night); // what lies below must not shine through
            Panel(box, "Panel", size);
            string[] feats = [.. GamePlayEventSync.Feats];
            int perLine = (feats.Length + Lines - 1) / Lines;
            var cell = new Vector2((size.X - 2 * Margin) / perLine, (size.Y - 2 * Margin) / Lines);
            foreach (var (i, feat) in feats.Index())
            {
                var place = Box(box, feat, cell, new(Margin + i % perLine * cell.X, -Margin - i / perLine * cell.Y), Anchor.TopLeft);
                var medal = Box(place, "Medal", new(Medal), new(18, -2), Anchor.TopLeft).Picture(World.Current.Assets.Load<Sprite>("UI/" + feat));
                var name = Box(place, "Name", new(cell.X - 6, 14), default, Anchor.Bottom).Sentence("", 12, Quiet, TextAlign.Centre);
                (name.Value, name.Fits) = (feat, true);
                all.cells.Add((medal, name, Glass.Number(Box(place, "Count", new(50, Medal), new(Medal + 26, -2), Anchor.TopLeft), 26)));
            }
            box.Object.Active = false;
        });

    public void Show(ScoreboardPlayer player)
    {
        foreach (var (cell, text) in cells.Zip(player.featTexts))
        {
            cell.Count.Value = text.Value;
            cell.Medal.Colour = text.Value == "0" ? missing : Colour.White;
            cell.Name.Colour = cell.Count.Colour = text.Value == "0" ? Quiet.WithAlpha(missing.A) : Paper;
        }
        Object.Active = true;
    }
}
