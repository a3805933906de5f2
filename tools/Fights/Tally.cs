namespace Ferrowind.Fights;

/// What was counted in one round or in many.
sealed class Tally
{
    public int Rounds { get; set; }
    public int Victories { get; set; }
    public float Minutes { get; set; }
    public int Deaths { get; set; }
    public int PlayerKills { get; set; }
    public int PlayerDeaths { get; set; }
    public int BotShots { get; set; }
    public int BotHits { get; set; }
    public int BotThrows { get; set; }
    public int DeathsByOwnGrenade { get; set; }

    /// Seconds in which one bot alone shot another from full health.
    public List<float> Duels { get; } = [];

    /// Seconds from shot to shot of the first rifle, as long as a bot keeps firing.
    public List<float> RifleGaps { get; } = [];

    /// Seconds for which a dead player had to wait for the next round.
    public List<float> Waits { get; } = [];

    public void Add(Tally other)
    {
        Rounds += other.Rounds;
        Victories += other.Victories;
        Minutes += other.Minutes;
        Deaths += other.Deaths;
        PlayerKills += other.PlayerKills;
        PlayerDeaths += other.PlayerDeaths;
        BotShots += other.BotShots;
        BotHits += other.BotHits;
        BotThrows += other.BotThrows;
        DeathsByOwnGrenade += other.DeathsByOwnGrenade;
        Duels.AddRange(other.Duels);
        RifleGaps.AddRange(other.RifleGaps);
        Waits.AddRange(other.Waits);
    }
}
