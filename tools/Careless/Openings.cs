namespace Ferrowind.Careless;

/// The first steps of each habit.
static class Openings
{
    const int ToArena = 12, ToGate = 15;

    public static IEnumerable<Step> Of(LifePlan plan, Random luck)
    {
        if (plan.Habit != Habit.Menus || luck.Next(2) == 0)
            for (int i = 0; i < plan.Players; i++) yield return new(i, Deed.Calm);
        var steps = plan.Habit switch
        {
            Habit.Alone => [Want(0, "UiBattle"), Want(0, "UiPlayOffline", luck.Next(ToArena))],
            Habit.Quick or Habit.QuickAlone =>
                ForAll(0, who => [Want(who, luck.Next(2) == 0 ? "UiPlayTogether" : "UiBattle"), Want(who, "UiPlayOnline", luck.Next(ToArena))]),
            Habit.Rooms =>
            [
                Want(0, "UiPlayTogether"), Want(0, "UiCustomRooms"), Want(0, "UiPublic", 1), Want(0, "UiCreate", 2),
                .. ForAll(1, who => [Want(who, "UiPlayTogether"), Want(who, "UiCustomRooms"), Want(who, "UiJoin", 2)]),
                Want(0, "UiPlay", luck.Next(2) * luck.Next(10)),
            ],
            Habit.Friends =>
            [
                Want(0, "UiPlayTogether"), Want(0, "UiCustomRooms"), Want(0, "UiPrivate", 1), Want(0, "UiCreate", 2), Want(0, "UiCopyRoomName", 0.2f),
                .. ForAll(1, who =>
                [
                    Want(who, "UiPlayTogether"), Want(who, "UiCustomRooms"), Want(who, "RoomName", 0.1f), new(who, Deed.Paste, "0", 0.1f),
                    Want(who, "UiJoinFriend", 2),
                ]),
                Want(0, "UiPlay", luck.Next(2) * luck.Next(10)),
            ],
            Habit.Lan =>
            [
                Want(0, "UiPlayTogether"), Want(0, "UiPlayLan"), Want(0, "UiHost", 1), Want(0, "UiHost", 2),
                .. ForAll(1, who => [Want(who, "UiPlayTogether"), Want(who, "UiPlayLan"), Want(who, "UiJoin", 3), Want(who, "UiJoin", 2)]),
                Want(0, "UiPlay", luck.Next(2) * luck.Next(10)),
            ],
            Habit.Survival =>
            [
                .. ForAll(0, who => [Want(who, "UiBattle"), Want(who, nameof(GameMode.SurvivalMatch)), Want(who, "UiPlayOnline", 2)]),
                new(0, Deed.Wait, "", 20), new(luck.Next(plan.Players), Deed.Win, "", ToGate),
            ],
            _ => Enumerable.Empty<Step>(),
        };
        foreach (var step in steps) yield return step;

        IEnumerable<Step> ForAll(int first, Func<int, Step[]> steps) => Enumerable.Range(first, plan.Players - first).SelectMany(steps);
    }

    static Step Want(int who, string button, float wait = 0.5f) => new(who, Deed.Want, button, wait);
}
