using static Ferrowind.Engine.Interface.Elements;
using static Ferrowind.Glass;
using static Ferrowind.Skin;

namespace Ferrowind;

/// The tasks of the present mission: small below the map, and in one line on the scoreboard. One that is done shows a banner.
static class MissionLayout
{
    const int MostTasks = 4;
    const float Edge = 16, BelowMap = 184, Width = 252, RowHeight = 24, Icon = 20, NumberWidth = 62, Inset = 8;

    const float StripGap = 26, StripTitle = 150, StripTask = 234; // four fit

    static readonly Vector2 banner = new(400, 54);

    public static void Build(InGamePlayUi hud, RectTransform display)
    {
        Tasks(display);
        Banner(hud, display);
    }

    static void Tasks(RectTransform display)
    {
        var place = Box(display, nameof(MissionMenu), new(Width, 0), default, Anchor.TopLeft);
        (place.Pivot, place.Anchored) = (Anchor.TopLeft, new(Edge, -BelowMap));
        var list = Veil(place, nameof(TaskList), new(Width, 0), default, Anchor.TopLeft).Column(margin: new(Inset, Inset / 2, Inset, Inset / 2));
        (list.Pivot, list.Anchored) = (Anchor.TopLeft, default);
        list.Object.Active = false;
        list.With<TaskList>((tasks, _) =>
        {
            tasks.title = Box(list, "missionTitleText", new(Width, RowHeight)).Headline("", 20, Amber);
            tasks.rows = Rows(list, Width);
        });
        var menu = place.Object.Add<MissionMenu>(menu => menu.list = list.Object);
        Lens(display, "missionButton", "missions", 34, "missionButton", new(174, -142), Anchor.TopLeft).Teaches().Does(menu.OnMissionButtonClicked);
    }

    public static void Strip(RectTransform cover, Vector2 at, float width)
    {
        var strip = Veil(cover, nameof(TaskList), new(width, RowHeight + 8), at, Anchor.Bottom);
        strip.With<TaskList>((tasks, _) =>
        {
            tasks.title = Box(strip, "missionTitleText", new(StripTitle, RowHeight), new(14, 0), Anchor.Left).Headline("", 20, Amber);
            var line = Box(strip, "Tasks", new(0, RowHeight), default, Anchor.Left).Row(StripGap);
            (line.Pivot, line.Anchored) = (Anchor.Left, new(StripTitle, 0));
            tasks.rows = Rows(line, StripTask);
        });
    }

    static MissionInGameplay[] Rows(RectTransform list, float width) => [.. Enumerable.Range(0, MostTasks).Select(_ => Row(list, width))];

    static MissionInGameplay Row(RectTransform list, float width) =>
        Box(list, nameof(MissionInGameplay), new(width, RowHeight)).With<MissionInGameplay>((task, row) =>
        {
            task.taskIcon = Box(row, "taskIcon", new(Icon), default, Anchor.Left).Picture(null);
            var progress = Box(row, "taskProgressText", new(NumberWidth, RowHeight), default, Anchor.Right);
            task.taskProgressText = Number(progress, 19, Amber, TextAlign.Right);
            task.taskDescriptionText = Cover(row, "taskDescriptionText", left: Icon + 7, right: NumberWidth).Sentence("", 13);
            task.taskDescriptionText.Fits = true;
            task.taskProgressText.Shadow = task.taskDescriptionText.Shadow = Rim;
        });

    static void Banner(InGamePlayUi hud, RectTransform display) =>
        Box(display, nameof(TaskBanner), new(1), new(0, -92), Anchor.Top).With<TaskBanner>((shown, place) =>
        {
            var box = Veil(place, "missionTaskComplition", banner, default, Anchor.Top);
            box.Object.Active = false;
            (shown.hud, shown.missionTaskComplition) = (hud, box.Object.Add<CanvasGroup>());
            shown.completedTask = Box(box, "completedTask", new(44), new(12, 0), Anchor.Left).Picture(null);
            shown.title = Box(box, "Title", new(280, 20), new(68, -7), Anchor.TopLeft).Headline("", 18, Green);
            shown.taskDescription = Box(box, "taskDescription", new(270, 26), new(68, 5), Anchor.BottomLeft).Sentence("", 17);
            shown.taskDescription.Fits = true;
            Box(box, "isCompleted", new(42), new(-10, 0), Anchor.Right).Picture(MissionTexts.Picture("done"));
        });
}
