namespace Ferrowind;

/// Joins a match to the missions, which hear of it without its knowing them.
public static class MatchMissions
{
    public static void Join(GameManager match, Ties ties)
    {
        if (match.isInTutorialScene) return;
        match.localPlayerSet += MissionTasksInitializer.Instance.InitializeTasksInGame;
        match.roundCounted += () => MissionsManager.Instance?.RoundPlayed();
        ties.Join(RoundPaid, on => GameManager.gameRestart += on, off => GameManager.gameRestart -= off);
        ties.WhenParting(RoundPaid);
        ties.WhenParting(MissionTasksInitializer.Instance.LeaveMatch);
    }

    static void RoundPaid() => MissionsManager.Instance?.RoundPaid();
}
