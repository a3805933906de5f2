namespace Ferrowind;

/// Counts towards a target, from where the player had come before. It belongs to one match.
public abstract class CountingTask : MissionTasksCommon
{
    TaskCompletionRules completionRule;

    protected int Count { get; set; }
    protected int Required { get; private set; }
    protected int GunId { get; private set; }

    protected GameManager Match { get; } = GameManager.Instance!;
    protected PlayerManager Player { get; } = GameManager.Instance!.LocalPlayer!;

    public override void Initialize(int index, float requiredValue, TaskCompletionRules rule, int requiredGunId, int inRounds)
    {
        (Required, completionRule, GunId) = ((int)requiredValue, rule, requiredGunId);
        Count = (int)MissionsManager.Instance!.GetCurrentValueOfParameter(index);
        base.Initialize(index, requiredValue, rule, requiredGunId, inRounds);
    }

    protected bool IsReached => MissionsManager.IsConditionSatisfied(completionRule, Count, Required);

    protected void Add(int number = 1)
    {
        Count += number;
        Report(Count, IsReached);
    }
}
