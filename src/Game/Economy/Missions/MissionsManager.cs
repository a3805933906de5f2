namespace Ferrowind;

/// Knows the mission that the player is on, hears how far its tasks are, and notes when it is done. It pays nothing: the popup does.
public sealed class MissionsManager : Component
{
    public const string PopupName = "MissionCompletePopup", OwedPreference = "isNewMission";
    const int First = 1;

    static readonly WorldValue<MissionsManager?> instance = new();

    /// The latest round is counted, but its scoreboard still shows: what its reward finishes was done in it.
    bool isRoundPaying;

    /// A task was finished.
    public event Action<MissionTask>? missionTaskCompleted;

    /// Told which mission.
    public event Action<int>? missionCompleted;

    /// What one could show of the present mission is different, or it is another one, or another language.
    public event Action? progressed;

    /// There is one from the first menu or match on.
    public static MissionsManager? Instance => instance.Value.Live();

    public MissionInPlay? CurrentMissionInPlay { get; private set; }

    public int CurrentMissionId => CurrentMissionInPlay!.missionId;
    public MissionTasksData CurrentData => Table.GetMissionDataOf(CurrentMissionId);

    /// The last one to be completed was so for the first time.
    public bool IsNewMission
    {
        get => World.Preferences.GetInt(OwedPreference) == 1;
        set => World.Preferences.Set(OwedPreference, value ? 1 : 0);
    }

    /// A mission is done and its reward not yet paid.
    public bool IsRewardOwed => World.Preferences.Has(OwedPreference);

    // What the present mission still brings. Who has done it before is paid for a replay.
    public int PossibleStars =>
        CurrentMissionInPlay is { isCompleted: true } done ? done.rewardStar : CurrentData.StarsAfter(CurrentMissionInPlay!.totalRoundsPlayed);
    public int? RoundsLeft => CurrentMissionInPlay is { isCompleted: false } open ? CurrentData.RoundsLeft(open.totalRoundsPlayed) : null;
    public Money PossibleReward =>
        (Profile.CompletedMissions.Contains(CurrentMissionId) ? CurrentData.retryReward : CurrentData.RewardFor(PossibleStars)).Money;

    static MissionsDataHolder Table => MissionsDataHolder.Instance;
    static GameData Profile => DataManager.Instance.Gamedata;

    protected override void OnCreate()
    {
        instance.Value ??= this;
        DataManager.GameDataSaving += SaveCurrentMission;
        DataManager.GameDataReplaced += ResetCurrentMissionData;
        World.Texts.Changed += TellProgress;
    }

    protected override void OnEnable() => LoadCurrentMission();

    protected override void OnDestroy()
    {
        DataManager.GameDataSaving -= SaveCurrentMission;
        DataManager.GameDataReplaced -= ResetCurrentMissionData;
        World.Texts.Changed -= TellProgress;
    }

    // ---- Which one

    public void LoadCurrentMission()
    {
        if (MissionSaves.Current is { } saved) Begin(saved);
        else LoadFirstMission();
    }

    public void LoadFirstMission() => LoadMissionDataToCurrentMissionOfId(First, firstTimeLoad: true);

    /// The present one is put aside when it is half done; one that was put aside goes on where it was left.
    public void LoadMissionDataToCurrentMissionOfId(int missionId, bool firstTimeLoad)
    {
        using var _ = World.Saves.Together();
        if (CurrentMissionInPlay is { isCompleted: false } left && left.missionId != missionId && !firstTimeLoad) MissionSaves.Suspend(left);
        var next = MissionSaves.Suspended(missionId) ?? LoadMissionDataOfId(missionId, isCompleted: false);
        MissionSaves.ForgetSuspended(missionId);
        MissionSaves.SaveCurrent(next);
        Begin(next);
    }

    /// After a replay one goes on with the first mission that was never done. After the last one nothing comes.
    public void LoadNextMission()
    {
        int next = CurrentMissionInPlay == null ? First : CurrentMissionId + 1, all = Table.missionsDataList.Count, done = Profile.CompletedMissions.Count;
        if (next > all) return;
        if (done >= all) next = done;
        else if (Profile.CompletedMissions.Contains(next)) next = done + 1;
        LoadMissionDataToCurrentMissionOfId(next, firstTimeLoad: false);
    }

    public bool IsUnlocked(int missionId) => missionId == CurrentMissionId || missionId <= Profile.CompletedMissions.Count + 1;

    /// How far the player is in any mission; null when he has never begun it.
    public MissionInPlay? GetMissionDataOf(int missionId) =>
        missionId == CurrentMissionId ? CurrentMissionInPlay
            : MissionSaves.Suspended(missionId) ?? (Profile.CompletedMissions.Contains(missionId) ? LoadMissionDataOfId(missionId, isCompleted: true) : null);

    /// A new record: of one who has yet to begin, or who has done it all.
    public MissionInPlay LoadMissionDataOfId(int missionId, bool isCompleted)
    {
        var data = Table.GetMissionDataOf(missionId);
        return new()
        {
            missionId = data.missionId,
            missionName = data.missionName,
            missionTasks = [.. data.missionTasks.Select(task => new MissionTaskInPlay
                { param = task.missionParam, isCompleted = isCompleted, currentValue = isCompleted ? task.value : 0 })],
            isCompleted = isCompleted,
            rewardStar = isCompleted ? Profile.CompletedMissions[missionId] : 0,
        };
    }

    public void SaveCurrentMission()
    {
        if (CurrentMissionInPlay != null) MissionSaves.SaveCurrent(CurrentMissionInPlay);
    }

    /// Another player begins with the first mission.
    public void ResetCurrentMissionData()
    {
        MissionSaves.ForgetAll();
        World.Preferences.Delete(OwedPreference);
        MainMenuManager.Instance.popupSequencers.popups.Remove(PopupName);
        CurrentMissionInPlay = null;
        LoadFirstMission();
    }

    // ---- How far

    public bool GetCompleteStatusOfTaskAt(int index) => GetCompleteStatusOfTaskAt(CurrentMissionInPlay, index);
    public bool GetCompleteStatusOfTaskAt(MissionInPlay? mission, int index) => mission?.GetMissionTaskOfIndex(index).isCompleted ?? false;
    public float GetCurrentValueOfParameter(int index) => GetCurrentValueOfParameter(CurrentMissionInPlay, index);
    public float GetCurrentValueOfParameter(MissionInPlay? mission, int index) => mission?.GetMissionTaskOfIndex(index).currentValue ?? 0;

    public bool IsCurrentMissionCompleted() => CurrentMissionInPlay?.IsMissionCompleted() ?? false;

    public static bool IsConditionSatisfied(TaskCompletionRules rule, float currentValue, float targetValue) => rule switch
    {
        TaskCompletionRules.Greater_Or_Equal => currentValue >= targetValue,
        TaskCompletionRules.Less_Or_Equal => currentValue <= targetValue,
        TaskCompletionRules.Equal => currentValue == targetValue,
        TaskCompletionRules.Greaterthan => currentValue > targetValue,
        TaskCompletionRules.Lessthan => currentValue < targetValue,
        _ => true,
    };

    public void RoundPlayed()
    {
        if (CurrentMissionInPlay == null) return;
        CurrentMissionInPlay.totalRoundsPlayed++;
        isRoundPaying = true;
        TellProgress();
    }

    /// The scoreboard has been read, and its reward been doubled or not.
    public void RoundPaid() => isRoundPaying = false;

    /// All progress comes in here.
    public void ModifyTaskValue(int index, float value, bool isTaskCompleted)
    {
        if (CurrentMissionInPlay is not { } mission) return;
        mission.ModifyTaskValue(index, value, isTaskCompleted);
        if (isTaskCompleted) missionTaskCompleted?.Invoke(Table.GetMissionTask(mission.missionId, index));
        if (mission.IsMissionCompleted()) Complete(mission);
        TellProgress();
    }

    void TellProgress() => progressed?.Invoke();

    void Begin(MissionInPlay mission)
    {
        CurrentMissionInPlay = mission;
        MissionTasksInitializer.Instance.InitializeTasksInMenu();
        TellProgress();
    }

    void Complete(MissionInPlay mission)
    {
        missionCompleted?.Invoke(mission.missionId);
        var popups = MainMenuManager.Instance.popupSequencers;
        popups.Queue(PopupName);
        mission.rewardStar = CurrentData.StarsAfter(mission.totalRoundsPlayed - (isRoundPaying ? 1 : 0));
        using (World.Saves.Together()) SaveCompletedMissions(mission);
        popups.OpenWhenClear();
    }

    /// The best stars count, there and here.
    void SaveCompletedMissions(MissionInPlay mission)
    {
        var done = Profile.CompletedMissions;
        IsNewMission = !done.Contains(mission.missionId);
        mission.rewardStar = Math.Max(mission.rewardStar, done[mission.missionId]);
        done.AddOrUpdate(mission.missionId, mission.rewardStar);
        Profile.SaveMissionsDataToServer();
        Profile.SaveMissionDataToLocal();
        SaveCurrentMission();
        MissionSaves.ForgetSuspended(mission.missionId);
    }
}
