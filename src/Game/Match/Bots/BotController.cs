namespace Ferrowind;

/// Knows who may be targeted, tells every bot of its enemies, and knows the places of the arena that bots look for. One in each map.
public sealed partial class BotController : Component
{
    const float SecondsBeforeExploring = 0.5f;

    static readonly WorldValue<BotController?> instance = new();

    /// So far away allies hear of an enemy.
    public float shoutDist = 30;

    readonly List<TargetEntry> targets = [];

    int lastId;

    public static BotController? Instance => instance.Value;

    /// What hides an enemy, and what a shot may meet.
    public int SightMask { get; private set; }
    public int TargetMask { get; private set; }

    public ArenaPlaces Places { get; private set; } = null!;

    protected override void OnCreate()
    {
        instance.Value = this;
        Places = new(World);
        (SightMask, TargetMask) = (LayerHolder.RayMask("botSight"), LayerHolder.RayMask("botTargets"));
    }

    /// By then the map stands, and nobody moves yet.
    protected override void OnStart() => this.InvokeActionCancelOnDestroy(Explore, SecondsBeforeExploring);

    /// The answer names the target from now on.
    public int AddTarget(int teamId, Transform transform, TargetScript script)
    {
        targets.Add(new(++lastId, teamId, transform, script));
        RefreshTargets();
        return lastId;
    }

    public void RemoveTarget(int uniqueId)
    {
        if (targets.RemoveAll(target => target.UniqueId == uniqueId) > 0) RefreshTargets();
    }

    public void RefreshTargets()
    {
        foreach (var bot in targets)
            if (bot.Script.myAIBaseScript != null)
                bot.Script.UpdateEnemyAndAllyLists([.. targets.Where(other => bot.Script.enemyTeamsIDs.Contains(other.TeamId))]);
    }

    /// How far the nearest of the others is.
    public float RoomAt(Vector3 place, TargetScript besides)
    {
        float least = float.MaxValue;
        foreach (var other in targets)
            if (other.Script != besides) least = MathF.Min(least, Vector3.Distance(other.Transform.Position, place));
        return least;
    }

    /// In death match nobody has allies.
    public void Shout(TargetScript caller, TargetEntry enemy)
    {
        foreach (var ally in targets)
        {
            bool hears = ally.Script != caller && ally.TeamId == caller.myTeamID && !caller.enemyTeamsIDs.Contains(ally.TeamId)
                && FastImplementations.Distance(ally.Transform.Position, caller.Transform.Position) < shoutDist;
            if (hears && ally.Script.myAIBaseScript != null) ally.Script.Notice(enemy);
        }
    }

    /// Wherever players appear they can get about.
    void Explore()
    {
        if (MazeManager.Instance?.GetCurrenMazeSpawnPointsParent() is { Count: > 0 } spawns)
            Routines.Run(Places.Explore([.. Enumerable.Range(0, spawns.Count).Select(i => spawns[i].Position)]), Life.UntilDestroyed, Object);
    }
}
