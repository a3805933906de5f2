namespace Ferrowind.Careless;

/// A round is counted once and paid once.
sealed class Payday(Life life)
{
    sealed class Payslip(int rounds, int visit)
    {
        public int Rounds => rounds;
        public int Visit => visit;
        public int Payments { get; set; }
    }

    readonly Dictionary<Seat, Payslip> slips = [];

    /// For all who play this round.
    public void Begin()
    {
        foreach (var seat in life.Seats.Where(Moments.Plays))
        {
            var slip = slips[seat] = new(RoundsOf(seat), seat.Visit);
            using var _ = seat.World.Enter();
            MainMenuManager.Instance.scoreboardPanel.xpClaimed += _ => slip.Payments++;
        }
    }

    /// Whoever left in between may have missed it.
    public void End(Seat seat)
    {
        if (!slips.Remove(seat, out var slip) || !seat.IsOpen) return;
        int rounds = RoundsOf(seat) - slip.Rounds, least = seat.IsExpected && seat.Visit == slip.Visit ? 1 : 0;
        if (rounds > 1 || rounds < least) life.Blame($"one round counts as {rounds}", $"{seat.Number} at {seat.Sight}");
        if (slip.Payments > 1 || slip.Payments < least) life.Blame($"one round is paid {slip.Payments} times", $"{seat.Number} at {seat.Sight}");
    }

    static int RoundsOf(Seat seat) => seat.World.Ask(() => DataManager.Instance.Gamedata.GamesPlayed);
}
