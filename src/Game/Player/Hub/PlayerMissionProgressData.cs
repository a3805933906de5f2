namespace Ferrowind;

public sealed partial class PlayerManager
{
    /// What a player has done in this round.
    public sealed class PlayerMissionProgressData
    {
        public event Action<PlayerMissionProgressData>? killsChanged, deathsChanged;

        public int NoOfDeaths
        {
            get;
            set
            {
                field = value;
                deathsChanged?.Invoke(this);
            }
        }

        public int NoOfKills
        {
            get;
            set
            {
                field = value;
                killsChanged?.Invoke(this);
            }
        }

        public int NoOfWins { get; set; }
        public int NoOfHeadShots { get; set; }

        public void ResetData() => (NoOfDeaths, NoOfKills, NoOfWins, NoOfHeadShots) = (0, 0, 0, 0);
    }
}
