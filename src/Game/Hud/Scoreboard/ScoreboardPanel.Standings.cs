namespace Ferrowind;

/// Who was how good: all in one list, or the teams below each other.
public sealed partial class ScoreboardPanel
{
    /// The first child of each is its heading.
    public RectTransform containerTransform = null!, victoriousTeamContainer = null!, defeatedTeamContainer = null!;
    public AllMedals allMedals = null!;
    public RestingHand hand = null!;
    public Text victoryText = null!, roundCompleteText = null!;

    /// In the list that was filled last.
    int _myRank;

    public void FillContainer(RectTransform container, List<PlayerManager> sortedPlayerList)
    {
        sortedPlayerList.Sort(new PlayerManagerOrderingClassOnKillCount());
        for (int i = 0; i < sortedPlayerList.Count; i++)
        {
            if (sortedPlayerList[i].IsLocalPlayer()) _myRank = i + 1;
            PlayerRows.Detailed(container).Show(sortedPlayerList[i], i + 1);
        }
        PlayerRows.Fit(container, container == containerTransform ? ScoreboardScreen.ListRoom : ScoreboardScreen.TeamRoom);
    }

    public void EmptyContainer()
    {
        allMedals.Object.Active = false;
        foreach (var container in new[] { containerTransform, victoriousTeamContainer, defeatedTeamContainer })
            for (int i = container.Count - 1; i > 0; i--) container[i].Object.DestroyNow();
    }

    void FillLists()
    {
        EmptyContainer();
        if (IsTeamMatch) FillTeamLists();
        else
        {
            FillContainer(containerTransform, [.. shown]);
            PlayerRows.ShowFeats(shown, containerTransform);
        }
    }
}
