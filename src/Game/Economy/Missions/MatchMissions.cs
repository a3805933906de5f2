namespace Ferrowind;

/// Joins a match to the missions, which hear of it without its knowing them.
public static class MatchMissions
{
    public static void Join(GameManager match, Ties ties)
    {
        if (match.isInTutorialScene) return;
        match.localPlayerSet += MissionTasksInitializer.Instance.InitializeTasksInGame;
        match.roundCounted += () => MissionsManager.Instance?.RoundPlayed();
        ties.WhenParting(MissionTasksInitializer.Instance.LeaveMatch);
    }
}
