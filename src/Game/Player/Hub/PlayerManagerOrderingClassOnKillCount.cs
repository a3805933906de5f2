namespace Ferrowind;

/// Who leads: more kills first, then more kills for each death, then fewer deaths.
public sealed class PlayerManagerOrderingClassOnKillCount : IComparer<PlayerManager>
{
    public int Compare(PlayerManager? x, PlayerManager? y)
    {
        var (a, b) = (x!.playerMissionProgress, y!.playerMissionProgress);
        if (a.NoOfKills != b.NoOfKills) return b.NoOfKills.CompareTo(a.NoOfKills);
        if (a.NoOfDeaths != 0 && b.NoOfDeaths != 0) return ((float)b.NoOfKills / b.NoOfDeaths).CompareTo((float)a.NoOfKills / a.NoOfDeaths);
        return a.NoOfDeaths.CompareTo(b.NoOfDeaths);
    }
}
