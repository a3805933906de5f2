namespace Ferrowind;

public struct MissionTaskInPlay
{
    public MissionParamEnum param;
    public bool isCompleted;
    public float currentValue;
}
