namespace Ferrowind;

sealed class MissionInPlaySaveType : RecordFormat<MissionInPlay>
{
    public override void Write(RecordWriter to, MissionInPlay mission)
    {
        to.Write(mission.missionId);
        to.Write(mission.missionName);
        to.Write(mission.missionTasks);
        to.Write(mission.isCompleted);
        to.Write(mission.totalRoundsPlayed);
        to.Write(mission.rewardStar);
    }

    public override MissionInPlay Read(RecordReader from) => new()
    {
        missionId = from.Read<int>(),
        missionName = from.Read<string>(),
        missionTasks = from.Read<List<MissionTaskInPlay>>(),
        isCompleted = from.Read<bool>(),
        totalRoundsPlayed = from.Read<int>(),
        rewardStar = from.Read<int>(),
    };
}
