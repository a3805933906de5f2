namespace Ferrowind;

/// Tells all the time what the present mission still asks for.
public sealed class TaskList : Component
{
    public MissionInGameplay[] rows = [];

    public Text title = null!;

    protected override void OnEnable()
    {
        if (MissionsManager.Instance is not { } missions) return;
        missions.progressed += FillMissionScrollRect;
        FillMissionScrollRect();
    }

    protected override void OnDisable()
    {
        if (MissionsManager.Instance is { } missions) missions.progressed -= FillMissionScrollRect;
    }

    void FillMissionScrollRect()
    {
        var mission = MissionsManager.Instance!.CurrentMissionInPlay;
        var tasks = mission == null ? [] : MissionsManager.Instance.CurrentData.missionTasks;
        title.Value = mission == null ? "" : MissionTexts.TitleOf(mission.missionId, isComplete: false);
        for (int i = 0; i < rows.Length; i++)
        {
            rows[i].Object.Active = i < tasks.Count;
            if (i < tasks.Count) rows[i].SetTaskUI(tasks[i], mission!.GetMissionTaskOfIndex(i));
        }
    }
}
