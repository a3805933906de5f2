using static Ferrowind.Engine.Interface.Elements;
using static Ferrowind.Glass;
using static Ferrowind.Skin;

namespace Ferrowind;

static class ScoreboardScreen
{
    public static ScoreboardPanel Build(Transform screen)
    {
        var cover = Cover(screen, "ScoreboardPanel");
        cover.Surface(colour: Dusk);
        cover.Object.Add<FreesCursor>();
        cover.Object.Active = false;
        return cover.With<ScoreboardPanel>((panel, _) =>
        {
            var caption = Box(cover, "NextRound", new(300, 50), new(0, 30), Anchor.Bottom);
            Cover(caption, "Label", right: 110).Sentence("UiNextRound", 18, Quiet, TextAlign.Right);
            panel.gameRestartText = Number(Box(caption, "gameRestartText", new(100, 50), default, Anchor.Right), 34, align: TextAlign.Left);
        });
    }
}
