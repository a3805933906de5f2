namespace Ferrowind;

public sealed partial class PlayerManager
{
    /// What a player has done in this round.
    public sealed class PlayerMissionProgressData
    {
        public event Action? killsChanged;

        public int NoOfDeaths { get; set; }

        public int NoOfKills
        {
            get;
            set
            {
                field = value;
                killsChanged?.Invoke();
            }
        }

        public int NoOfWins { get; set; }
        public int NoOfHeadShots { get; set; }

        public void ResetData() => (NoOfDeaths, NoOfKills, NoOfWins, NoOfHeadShots) = (0, 0, 0, 0);
    }
}
