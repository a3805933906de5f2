namespace Ferrowind.Careless;

/// At the end of a life: does Escape lead each player to the dashboard, wherever he is?
sealed class WayOut(Life life)
{
    const int MostEscapes = 14, MostEscapesAtDashboard = 6;
    const float LongestDark = 45, AfterKey = 1.2f, ToDashboard = 8, ToGo = 2;

    readonly MatchCheck match = new(life);

    /// The host last: with him all others leave.
    public void TakeAll()
    {
        life.Run(ToGo);
        Restart.TakeWhoQuit(life);
        for (int i = life.Seats.Count - 1; i >= 0; i--)
        {
            if (!life.Seats[i].IsOpen) continue;
            bool isFree = Take(life.Seats[i]);
            if (isFree && life.Plan.PlaysAgain) PlayOnce(life.Seats[i]);
        }
        for (int i = 0; life.Plan.ComesAgain && i < life.Seats.Count; i++)
            if (life.Seats[i].IsOpen) Restart.Take(life, i);
    }

    bool Take(Seat seat)
    {
        var way = new List<string>();
        for (int i = 0; i < MostEscapes; i++)
        {
            if (!seat.Sight.HasMenus && seat.Sight.Find("UiStart") is { } start) seat.World.Input.Script.Click(start);
            bool isLight = life.RunUntil(() => seat.Sight.IsClear, LongestDark);
            way.Add($"{seat.Sight}");
            if (!isLight) return Blame($"dark for {LongestDark} s: {seat.Sight}");
            if (seat.Sight.Windows.Contains(nameof(ExitPanelPopup))) return CanStay();
            if (!seat.Sight.IsInArena) Escape(seat);
            else if (!match.Take(seat)) return false;
        }
        return Blame($"Escape leads nowhere: {string.Join(" > ", way.TakeLast(2).Distinct())}");

        bool CanStay()
        {
            for (int i = 0; i < MostEscapesAtDashboard; i++)
            {
                Escape(seat);
                life.RunUntil(() => seat.Sight.IsClear, ToDashboard);
                if (seat.Sight.Find("UiBattle") != null) return true;
            }
            return Blame($"the dashboard can't be used: {seat.Sight}");
        }

        bool Blame(string fault)
        {
            life.Blame(fault, string.Join(" > ", way));
            return false;
        }
    }

    void Escape(Seat seat)
    {
        seat.World.Input.Script.Tap(Key.Escape);
        life.Run(AfterKey);
    }

    /// What was left behind shows in the next match.
    void PlayOnce(Seat seat)
    {
        foreach (string button in new[] { "UiBattle", "UiPlayOffline" })
        {
            if (seat.Sight.Find(button) == null) Escape(seat); // a gift may have come in between
            if (seat.Sight.Find(button) is not { } found)
            {
                life.Blame($"{button} is missing: {seat.Sight}", $"{seat.Sight}");
                return;
            }
            seat.World.Input.Script.Click(found);
            life.Run(1);
        }
        if (life.RunUntil(() => seat.Sight.IsClear && seat.Sight.IsInMatch && seat.Sight.Place != default, LongestDark)) Take(seat);
        else life.Blame($"the next match doesn't begin: {seat.Sight}", $"{seat.Sight}");
    }
}
