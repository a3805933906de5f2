namespace Ferrowind.Careless;

/// The first steps of each habit.
static class Openings
{
    const float ToArena = 12, ToGate = 15;

    public static IEnumerable<Step> Of(LifePlan plan, Random luck)
    {
        if (plan.Habit != Habit.Menus || luck.Next(2) == 0)
            for (int i = 0; i < plan.Players; i++) yield return new(i, Deed.Calm);
        var steps = plan.Habit switch
        {
            Habit.Alone => [Want(0, "UiBattle"), Want(0, "UiPlayOffline", luck.Next((int)ToArena))],
            Habit.Quick or Habit.QuickAlone => Enumerable.Range(0, plan.Players)
                .SelectMany(who => new[] { Want(who, luck.Next(2) == 0 ? "UiPlayTogether" : "UiBattle"), Want(who, "UiPlayOnline", luck.Next((int)ToArena)) }),
            Habit.Rooms =>
            [
                Want(0, "UiPlayTogether"), Want(0, "UiCustomRooms"), Want(0, "UiPublic", 1), Want(0, "UiCreate", 2),
                Want(1, "UiPlayTogether"), Want(1, "UiCustomRooms"), Want(1, "UiJoin", 2), Want(0, "UiPlay", luck.Next(2) * luck.Next(10)),
            ],
            Habit.Lan =>
            [
                Want(0, "UiPlayTogether"), Want(0, "UiPlayLan"), Want(0, "UiHost", 1), Want(0, "UiHost", 2),
                Want(1, "UiPlayTogether"), Want(1, "UiPlayLan"), Want(1, "UiJoin", 3), Want(1, "UiJoin", 2), Want(0, "UiPlay", luck.Next(2) * luck.Next(10)),
            ],
            Habit.Survival =>
            [
                Want(0, "UiBattle"), Want(0, nameof(GameMode.SurvivalMatch)), Want(0, "UiPlayOnline", 2),
                Want(1, "UiBattle"), Want(1, nameof(GameMode.SurvivalMatch)), Want(1, "UiPlayOnline", 2),
                new(0, Deed.Wait, "", 20), new(luck.Next(2), Deed.Win, "", ToGate),
            ],
            _ => Enumerable.Empty<Step>(),
        };
        foreach (var step in steps) yield return step;
    }

    static Step Want(int who, string button, float wait = 0.5f) => new(who, Deed.Want, button, wait);
}
