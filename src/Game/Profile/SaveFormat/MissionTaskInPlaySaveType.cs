namespace Ferrowind;

sealed class MissionTaskInPlaySaveType : RecordFormat<MissionTaskInPlay>
{
    public override void Write(RecordWriter to, MissionTaskInPlay task)
    {
        to.Write(task.param);
        to.Write(task.isCompleted);
        to.Write(task.currentValue);
    }

    public override MissionTaskInPlay Read(RecordReader from) => new()
    {
        param = from.Read<MissionParamEnum>(),
        isCompleted = from.Read<bool>(),
        currentValue = from.Read<float>(),
    };
}
