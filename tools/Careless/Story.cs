namespace Ferrowind.Careless;

/// A life as it went.
sealed record Story(LifePlan Plan, IReadOnlyList<Step> Steps, IReadOnlyList<Fault> Faults, float Seconds)
{
    /// Equal seeds give equal lives. With given steps the players do those instead of what comes to their minds.
    public static Story Live(int seed, IEnumerable<Step>? steps = null, TextWriter? tell = null)
    {
        var life = new Life(LifePlan.Of(seed));
        var hands = new Hands(life, tell);
        tell?.WriteLine(life.Plan);
        try
        {
            if (steps == null) new Wanderer(life, hands).Live();
            else
                foreach (var step in steps) hands.Do(step);
            new WayOut(life).TakeAll();
        }
        catch (Exception e) { life.Blame($"ended by {e.GetType().Name}: {e.Message}", $"{e}"); }
        life.Dispose();
        return new(life.Plan, hands.Done, life.Faults, life.Seconds);
    }
}
