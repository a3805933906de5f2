/*
 * Builds one row per task when enabled and removes the rows when disabled, so reopening starts
 * from an empty list.
 */
namespace Ferrowind;

/// Lists the tasks of a mission for as long as it shows.
public sealed class TutorialLoadMission : Component
{
    const int FirstMission = 1;
    const float RowHeight = 64;

    public int missionId = FirstMission;
    public RectTransform tutoriScrollRect = null!;

    protected override void OnEnable()
    {
        var progress = MissionsManager.Instance?.GetMissionDataOf(FirstMission);
        var tasks = MissionsDataHolder.Instance.GetMissionDataOf(missionId).missionTasks;
        // A task without recorded progress gets the default value.
        for (int i = 0; i < tasks.Count; i++)
            MissionTaskPrefab.Build(tutoriScrollRect, RowHeight).SetTaskUI(tasks[i], progress?.GetMissionTaskOfIndex(i) ?? default, static () => { });
    }

    protected override void OnDisable() => DispawnTaskBox();

    /// <summary>
    /// The loop needs DestroyNow: it ends only because each removal lowers the count at once.
    /// </summary>
    public void DispawnTaskBox()
    {
        while (tutoriScrollRect.Count > 0) tutoriScrollRect[0].Object.DestroyNow();
    }
}
