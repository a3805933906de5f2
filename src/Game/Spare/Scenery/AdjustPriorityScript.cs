/*
 * Counts the bots of the given teams within a radius every cycleTime seconds, and makes the number
 * the priority of targetScript.
 */
namespace Ferrowind;

/// Makes a character the more important, the more bots of given teams are close to him.
public sealed class AdjustPriorityScript : MonobehaviorBase
{
    public float cycleTime = 2, radiusToIncreasePriority = 5, amountToIncreasePerTargetFound = 2;
    public int[] teamNumbersToLookFor = [];
    public TargetScript targetScript = null!;

    float left;

    protected override void OnCreate()
    {
        // With no teams given, his own is the one looked for.
        if (teamNumbersToLookFor.Length == 0) teamNumbersToLookFor = [targetScript.myTeamID];
    }

    protected override void OnFrame()
    {
        left -= Time.Delta;
        // Without a controller the time left stays below zero, so the count comes in the first
        // frame that has one.
        if (left >= 0 || BotController.Instance is not { } controller) return;
        left = cycleTime;
        int near = controller.CountBots(teamNumbersToLookFor, Transform.Position, radiusToIncreasePriority);
        // With 2 per bot, none gives -1, one gives 1 and three give 5.
        targetScript.targetPriority = near * amountToIncreasePerTargetFound - 1;
        if (targetScript.targetPriority >= 1) controller.RefreshTargets();
    }
}
