/*
 * Fades canvas groups in routines run by the group's own world.
 */
namespace Ferrowind;

public static partial class Utility
{
    /// <summary>
    /// The object goes inactive before endAction runs, so endAction may switch it on again.
    /// </summary>
    public static void FadeOutUiGroup(CanvasGroup group, float time, Action? startAction = null, Action? endAction = null) =>
        FadeUiGroup(group, 0, time, startAction, () => { group.Object.Active = false; endAction?.Invoke(); });

    public static RoutineHandle FadeInOutContinuesly(CanvasGroup group, float minAlpha, float maxAlpha, float cycleTime) =>
        group.World.Routines.Run(FadeInOutCanvasContinuesly(group, minAlpha, maxAlpha, cycleTime));

    /// Always between nothing and full, whatever bounds are given.
    public static IEnumerator<Wait> FadeInOutCanvasContinuesly(CanvasGroup group, float minAlpha, float maxAlpha, float cycleTime)
    {
        // The target alternates 0, 1, 0, each taking half a cycle: a cycleTime of 2 gives one
        // second each way. It has no end of its own.
        for (float target = 0; ; target = 1 - target)
            yield return Wait.For(group.World.Routines.Run(FadeCanvasGroup(group, target, cycleTime / 2)));
    }
}
