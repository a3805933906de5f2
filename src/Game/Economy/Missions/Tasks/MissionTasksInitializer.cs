namespace Ferrowind;

/// Gives each unfinished task of the present mission somebody who watches it: those for the menus as soon as the mission begins, the others anew in each match.
public sealed class MissionTasksInitializer
{
    static readonly WorldValue<MissionTasksInitializer> instance = new(() => new());

    readonly Dictionary<int, IMissionTasks> missionTasksObjects = [];

    public static MissionTasksInitializer Instance => instance.Value;

    /// Whoever still watched a former mission would report into this one.
    public void InitializeTasksInMenu()
    {
        foreach (var watcher in missionTasksObjects.Values) watcher.DeregisterMethods();
        missionTasksObjects.Clear();
        Watch(InMenu);
    }

    public void InitializeTasksInGame() => Watch(InMatch);

    public void LeaveMatch()
    {
        foreach (var (index, watcher) in missionTasksObjects.Where(each => each.Value is CountingTask).ToList())
        {
            watcher.DeregisterMethods();
            missionTasksObjects.Remove(index);
        }
    }

    void Watch(Func<MissionParamEnum, IMissionTasks?> find)
    {
        if (MissionsManager.Instance is not { CurrentMissionInPlay: { } mission } missions) return;
        var tasks = missions.CurrentData.missionTasks;
        for (int i = 0; i < tasks.Count; i++)
        {
            if (missions.GetCompleteStatusOfTaskAt(mission, i) || find(tasks[i].missionParam) is not { } watcher) continue;
            if (missionTasksObjects.TryGetValue(i, out var former)) former.DeregisterMethods();
            missionTasksObjects[i] = watcher;
            watcher.Initialize(i, tasks[i].value, tasks[i].taskRule, tasks[i].requiredGunId, tasks[i].totalRounds);
        }
    }

    static IMissionTasks? InMenu(MissionParamEnum kind) => kind switch
    {
        MissionParamEnum.rentCrate => new RentCrateTask(),
        MissionParamEnum.claimFreeCrate => new ClaimFreeCrateTask(),
        MissionParamEnum.gunRent => new GunRentTask(),
        MissionParamEnum.gunUnlock => new GunUnlockTask(),
        MissionParamEnum.gunUpgrade => new GunUpgradeTask(),
        _ => null,
    };

    static IMissionTasks? InMatch(MissionParamEnum kind) => kind switch
    {
        MissionParamEnum.killWithGun or MissionParamEnum.killWithAxe or MissionParamEnum.killWithKnife => new KillWithGunTask(),
        MissionParamEnum.killInRounds => new KillInRoundsTask(),
        MissionParamEnum.killInRow => new KillInRowTask(),
        MissionParamEnum.killInRowWithGun => new KillInRowWithGunTask(),
        MissionParamEnum.useMedkit => new UseMedkitTask(),
        MissionParamEnum.useKnife or MissionParamEnum.useRemoteC4 or MissionParamEnum.useGrenade or MissionParamEnum.usePulsePistol
            or MissionParamEnum.useSmokeBomb or MissionParamEnum.useFlashBomb or MissionParamEnum.useSoundwaveBomb => new UseNonLauncherTask(),
        MissionParamEnum.victory => new VictoriesTask(),
        MissionParamEnum.headshots => new HeadshotTask(),
        MissionParamEnum.gainExp => new GainXpTask(),
        MissionParamEnum.totalKill => new TotalKillTask(),
        _ => null,
    };
}
