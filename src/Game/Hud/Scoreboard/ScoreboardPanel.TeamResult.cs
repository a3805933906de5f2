namespace Ferrowind;

/// After a team match the player first sees what he himself has done.
public sealed partial class ScoreboardPanel
{
    const float SecondsBeforeBadges = 1, SecondsForBadge = 0.5f, SecondsAfterBadges = 2, BadgeSize = 1.5f, BadgeGrows = 0.2f;
    const string Pictures = "UI/";

    public List<Image> taskList = [];

    /// How many he has killed, how often he has died, how long he was about.
    public Text tameKetalaMaarya = null!, tameKetaliVarMarya = null!, ketloTimeRakhadya = null!;

    /// The headings of a lost and of a won round.
    public SceneObject hariGyaNuMathalu = null!, jitiGyaNUMathalu = null!;

    /// Seconds that the round has lasted.
    public int totalRakhadvanoTime;

    void FillTeamLists()
    {
        if (TeamManager.Instance is not { } teams) return;
        var (winners, losers) = (Members(teams.JiteliTeamNuIdApo()), Members(teams.HareliTeamNuIdApo()));
        FillContainer(victoriousTeamContainer, winners);
        FillContainer(defeatedTeamContainer, losers);
        PlayerRows.ShowFeats([.. winners, .. losers], victoriousTeamContainer, defeatedTeamContainer);

        List<PlayerManager> Members(int team) => shown.FindAll(player => player.playerId.TeamId == team);
    }

    /// Gives the player his due. Who has earned no badge goes straight on to the lists.
    public void EnamApo()
    {
        if (TeamManager.Instance is not { } teams) return;
        bool victory = teams.ShuMariTeamJitiGai();
        if (victory)
        {
            DataManager.Instance.Gamedata.Victories++;
            DataManager.Instance.sessionVictory++;
        }
        var player = GameManager.Instance?.LocalPlayer;
        var badges = player?.gamePlayEventSync.PameliSiddhio() ?? [];
        if (badges.Count == 0)
        {
            ShowTeamLists(FullWait);
            return;
        }
        (jitiGyaNUMathalu.Active, hariGyaNuMathalu.Active) = (victory, !victory);
        tameKetalaMaarya.Value = $"KILL : {player!.playerMissionProgress.NoOfKills}";
        tameKetaliVarMarya.Value = $"DEATH : {player.playerMissionProgress.NoOfDeaths}";
        Utility.SetTimeInText(totalRakhadvanoTime, ketloTimeRakhadya);
        foreach (var badge in taskList) badge.Object.Active = false;
        KonuParinamDekhadu(false, false, true);
        Routines.Run(EventAnimationKaro(badges), Life.WhileActive, Object);
    }

    /// Shows the badges that he has earned, one after the other.
    IEnumerator<Wait> EventAnimationKaro(List<string> pameliSiddhi)
    {
        double begin = Time.Now;
        yield return Wait.Seconds(SecondsBeforeBadges);
        foreach (var (name, badge) in pameliSiddhi.Zip(taskList))
        {
            badge.Load(Pictures + name);
            badge.Object.Active = true;
            Tweens.Scale(badge.Transform, new(BadgeSize), BadgeGrows).PingPong(1);
            yield return Wait.Seconds(SecondsForBadge);
        }
        yield return Wait.Seconds(SecondsAfterBadges);
        ShowTeamLists(DataManager.Instance.timeToWaitAfterRoundLimitReached - (int)Math.Round(Time.Now - begin));
    }

    void ShowTeamLists(int secondsLeft)
    {
        StartRestartCountDown(secondsLeft);
        KonuParinamDekhadu(false, true, false);
    }
}
