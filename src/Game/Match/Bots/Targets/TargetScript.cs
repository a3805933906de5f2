namespace Ferrowind;

/// A character as bots see him. On a bot it also knows the enemies, and whom of them to fight.
public sealed partial class TargetScript : MonobehaviorBase
{
    public PlayerManager playerManager = null!;

    /// What others look at, and where a bot looks from.
    public Transform? myLOSTarget, eyeTransform;

    /// Only bots have one.
    public BaseScript? myAIBaseScript;

    /// Stands in smoke.
    public bool targetOutOfSight;

    public int myUniqueID { get; private set; }
    public int myTeamID { get; private set; }
    [field: NotCopied] public int[] enemyTeamsIDs { get; private set; } = [];

    public void OnTeamAssigned(int myTeamId, int[] enemyTeams)
    {
        (myTeamID, enemyTeamsIDs) = (myTeamId, enemyTeams);
        if (BotController.Instance is not { } controller) return;
        if (myUniqueID != 0) controller.RemoveTarget(myUniqueID);
        myUniqueID = controller.AddTarget(myTeamId, Transform, this);
    }

    protected override void OnCreate()
    {
        eyeTransform ??= Transform;
        myLOSTarget ??= Transform;
    }

    protected override void OnDestroy() => BotController.Instance?.RemoveTarget(myUniqueID);
}
