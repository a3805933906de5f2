namespace Ferrowind.Fights;

/// One player from his first start to the end of the last mission: he plays round after round, and buys what the next task needs.
public sealed class Career : IDisposable
{
    const float ToMenu = 60, ToArena = 60, LongestRound = 400, AtScoreboard = 5;
    const int MostRounds = 40;

    readonly World world;
    readonly string player;
    readonly Folder folder = new();

    public Career(string player, int seed)
    {
        this.player = player;
        world = World.Create(new() { Seed = seed, DataFolder = folder.Path, Setup = Register });
        world.RunUntil(() => MainMenuManager.Instance.Live() is { } hub && hub.Object.ActiveInHierarchy && IsClear, ToMenu);

        static void Register(World world)
        {
            GameContent.Register(world);
            world.Scenes.Load(Constants.MainMenuSceneName);
        }
    }

    static MainMenuManager Hub => MainMenuManager.Instance;
    static MissionsManager Missions => MissionsManager.Instance!;
    static bool IsClear =>
        !StartScreenUIManager.Instance.loadingPanel.Object.ActiveInHierarchy && !ScreenFader.Instance.fadeInOutImage.Object.ActiveInHierarchy;

    /// The missions one after the other, each as soon as it is done.
    public IEnumerable<Chapter> Play()
    {
        int all = world.Ask(() => MissionsDataHolder.Instance.missionsDataList.Count);
        for (int mission = 1; mission <= all; mission++) yield return PlayMission(mission);
    }

    public void Dispose()
    {
        world.Dispose();
        folder.Dispose();
    }

    Chapter PlayMission(int mission)
    {
        var chapter = new Chapter(mission, world.Time.Now);
        while (!world.Ask(IsDone))
        {
            Errands.Run(world);
            if (!world.Ask(IsDone)) PlayMatch(chapter);
        }
        do Errands.CloseCards(world);
        while (world.Ask(() => Missions.IsRewardOwed));
        world.Ask(() => chapter.End(world.Time.Now));
        return chapter;

        // The menu may have begun the next one already.
        bool IsDone() => DataManager.Instance.Gamedata.CompletedMissions.Contains(mission);
    }

    /// Goes on with the next round unless there is something to do in the menu.
    void PlayMatch(Chapter chapter)
    {
        world.Ask(() =>
        {
            GameModeManager.Instance!.SetGameMode(GameMode.DeathMatch);
            Hub.OfflineCampaignButtonClicked();
            return 0;
        });
        world.RunUntil(() => GameManager.Instance?.LocalPlayer != null, ToArena);
        world.Ask(() => MatchRun.Me.Object.Add<Gamer>(gamer => (gamer.skill, gamer.hasMission) = (Skill.Kinds[player]!, true)));
        do
        {
            world.RunUntil(() => !Hub.scoreboardPanel.Object.ActiveInHierarchy, ToArena);
            world.RunUntil(() => Hub.scoreboardPanel.Object.ActiveInHierarchy, LongestRound);
            if (++chapter.Rounds > MostRounds) throw new InvalidOperationException($"Mission {chapter.Mission} doesn't end: {world.Ask(Chapter.Progress)}");
            world.Run(AtScoreboard);
        }
        while (!world.Ask(() => Missions.IsCurrentMissionCompleted() || Errands.IsAnyLeft));
        world.Ask(() =>
        {
            Hub.inGamePlayui.OnDisconnectButton();
            return 0;
        });
        world.RunUntil(() => GameManager.Instance == null && Hub.Object.ActiveInHierarchy && IsClear, ToMenu);
    }

    sealed class Folder : IDisposable
    {
        public string Path { get; } = Directory.CreateTempSubdirectory("career-").FullName;
        public void Dispose() => Directory.Delete(Path, recursive: true);
    }
}
