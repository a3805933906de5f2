namespace Ferrowind;

/// Who was how good: all in one list, or the teams below each other.
public sealed partial class ScoreboardPanel
{
    /// The first child of each is its heading.
    public RectTransform containerTransform = null!, victoriousTeamContainer = null!, defeatedTeamContainer = null!;
    public AllMedals allMedals = null!;
    public Text victoryText = null!, roundCompleteText = null!;

    readonly Ties lateKills = new();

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

    void ShowEverybody()
    {
        KonuParinamDekhadu(true, false, false);
        ShowStandings((containerTransform, [.. GameManager.Instance?.playerList.Values ?? Enumerable.Empty<PlayerManager>()]));
    }

    /// A kill of the last moment is told when the lists show already, and counts on all boards.
    void ShowStandings(params (RectTransform Container, List<PlayerManager> Players)[] lists)
    {
        Fill();
        foreach (var player in lists.SelectMany(list => list.Players))
            lateKills.Join(FillAgain, on => player.playerMissionProgress.killsChanged += on, off => player.playerMissionProgress.killsChanged -= off);

        void FillAgain()
        {
            if (GameManager.Instance is not { isRoundClosed: true }) return;
            EmptyContainer();
            foreach (var (_, players) in lists) players.RemoveAll(player => player == null); // they have left
            Fill();
        }

        void Fill()
        {
            foreach (var (container, players) in lists) FillContainer(container, players);
            PlayerRows.ShowFeats([.. lists.SelectMany(list => list.Players)], [.. lists.Select(list => list.Container)]);
        }
    }
}
