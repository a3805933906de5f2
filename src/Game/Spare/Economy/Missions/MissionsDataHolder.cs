namespace Ferrowind;

public sealed partial class MissionsDataHolder
{
    public MissionTasksData GetMissionDataOf(string missionName) => missionsDataList.Find(mission => mission.missionName == missionName) ?? new();
}
