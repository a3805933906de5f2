namespace Ferrowind;

/// How far the player has come in one mission. Its tasks stand in the order of the mission's own.
public sealed class MissionInPlay
{
    public int missionId = 1;
    public string missionName = "Mission1";
    public List<MissionTaskInPlay> missionTasks = [];
    public bool isCompleted;
    public int totalRoundsPlayed, rewardStar;

    /// Notes it, too, when all tasks are done.
    public bool IsMissionCompleted()
    {
        bool all = missionTasks.TrueForAll(task => task.isCompleted);
        isCompleted |= all;
        return all;
    }

    public void ModifyTaskValue(int index, float value, bool isTaskCompleted)
    {
        if (index < missionTasks.Count) missionTasks[index] = missionTasks[index] with { currentValue = value, isCompleted = isTaskCompleted };
    }

    public MissionTaskInPlay GetMissionTaskOfIndex(int index) => index < missionTasks.Count ? missionTasks[index] : default;
}
