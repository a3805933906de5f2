namespace Ferrowind;

/// Joins a match to the missions, which hear of it without its knowing them.
public static class MatchMissions
{
    public static void Join(GameManager match)
    {
        if (match.isInTutorialScene) return;
        match.localPlayerSet += MissionTasksInitializer.Instance.InitializeTasksInGame;
        match.roundCounted += () => MissionsManager.Instance?.RoundPlayed();
    }

    public static void Part() => MissionTasksInitializer.Instance.LeaveMatch();
}
