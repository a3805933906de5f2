namespace Ferrowind;

/// What all who watch a task have in common: once it is done, they stop listening.
public abstract class MissionTasksCommon : IMissionTasks
{
    public int TaskIndex { get; set; }

    /// Nobody finds it any more when the program ends, and one wants to stop listening then, too.
    protected MainMenuManager Hub { get; } = MainMenuManager.Instance;

    protected static GameData Profile => DataManager.Instance.Gamedata;

    public virtual void Initialize(int index, float requiredValue, TaskCompletionRules rule, int requiredGunId, int inRounds)
    {
        TaskIndex = index;
        RegisterMethods();
    }

    public abstract void RegisterMethods();
    public abstract void DeregisterMethods();

    protected void Report(float value, bool isDone)
    {
        if (isDone) DeregisterMethods();
        MissionsManager.Instance?.ModifyTaskValue(TaskIndex, value, isDone);
    }
}
