namespace Ferrowind;

/// Watches one task of the present mission, and tells the missions manager how far it is.
public interface IMissionTasks
{
    /// The task's place in its mission.
    int TaskIndex { get; set; }

    void Initialize(int index, float requiredValue, TaskCompletionRules rule, int requiredGunId, int inRounds);
    void RegisterMethods();
    void DeregisterMethods();
}
