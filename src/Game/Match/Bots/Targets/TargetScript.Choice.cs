/*
 * Runs two endless routines on a bot: one notices enemies, the other picks whom to fight.
 * BotController supplies enemyTargets, and calls Notice when an ally shouts. Both routines work on
 * the list of noticed enemies, which also starts and ends the engagement: the first entry starts
 * it, an empty list at a choice ends it. The choice goes to BaseScript as its target and to nearby
 * allies as a shout.
 */
namespace Ferrowind;

/// Noticing enemies, and choosing the one to fight. Walls matter only when the bot aims and fires.
public sealed partial class TargetScript
{
    const int FramesBetweenLooks = 3;
    const float FarthestView = 40;

    public float timeBetweenLOSChecks = 0.5f, timeBetweenTargetChecksIfEngaging = 1, timeBetweenTargetChecksIfNotEngaging = 3;
    public float fieldOfView = 360, maxDistToNoticeTarget = 9999, distToLoseAwareness = 35;

    [NotCopied] readonly List<NoticedTarget> listOfCurrentlyNoticedTargets = [];
    /// <summary>
    /// Null until the controller's first news; neither looking nor choosing happens before that.
    /// </summary>
    [NotCopied] TargetEntry[]? enemyTargets;

    [field: NotCopied] public TargetEntry? currentEnemyTarget { get; private set; }

    /// <summary>
    /// While the bot is disabled the routines keep running but do nothing.
    /// </summary>
    bool Acts => myAIBaseScript is { Enabled: true };

    public void StartSearching()
    {
        Routines.Run(NoticeTargets(), Life.UntilDestroyed, Object);
        Routines.Run(ChooseTargets(), Life.UntilDestroyed, Object);
    }

    /// The controller's news of who the enemies are.
    public void UpdateEnemyAndAllyLists(TargetEntry[] enemies)
    {
        enemyTargets = enemies;
        // Backwards, since RemoveAt shifts the later entries. Entries compare by value, id
        // included, so a player who was registered anew has a new id and his old entry goes.
        for (int i = listOfCurrentlyNoticedTargets.Count - 1; i >= 0; i--)
            if (!enemies.Contains(listOfCurrentlyNoticedTargets[i].Entry)) listOfCurrentlyNoticedTargets.RemoveAt(i);
        if (enemies.Length == 0) myAIBaseScript!.EndEngage();
        // Someone already fighting looks all round at once, without waiting for the next look.
        if (myAIBaseScript!.engaging) LookForTargets(everywhere: true);
    }

    public void Notice(TargetEntry enemy)
    {
        // Whoever is known keeps his old position here; only the awareness check moves it on.
        foreach (var noticed in listOfCurrentlyNoticedTargets)
            if (noticed.Entry == enemy) return;
        listOfCurrentlyNoticedTargets.Add(new(enemy, enemy.Transform.Position));
        if (!myAIBaseScript!.engaging) myAIBaseScript.StartEngage();
    }

    IEnumerator<Wait> NoticeTargets()
    {
        // A random start keeps bots that appear together from all looking in the same frame.
        yield return Wait.Seconds(World.Random.Range(0f, 1f));
        while (true)
        {
            if (Acts) LookForTargets(everywhere: false);
            yield return Wait.Seconds(timeBetweenLOSChecks);
        }
    }

    void LookForTargets(bool everywhere)
    {
        if (enemyTargets == null) return;
        var (eye, forward) = (eyeTransform!.Position, eyeTransform.Forward);
        foreach (var enemy in enemyTargets)
        {
            if (enemy.Transform == null || enemy.Script == this) continue;
            var towards = enemy.Transform.Position - eye;
            // Looking everywhere drops only the angle, not the distance. A field of 360 lets in
            // angles below 180, nearly all round.
            bool isInView = everywhere || FastImplementations.Angle(forward, towards) < fieldOfView / 2;
            if (isInView && towards.LengthSquared() < maxDistToNoticeTarget * maxDistToNoticeTarget) Notice(enemy);
        }
    }

    IEnumerator<Wait> ChooseTargets()
    {
        yield return Wait.Seconds(World.Random.Range(0f, 1f));
        while (enemyTargets == null) yield return Wait.Frames(FramesBetweenLooks);
        while (true)
        {
            // The pause is chosen before it begins, so a fight that starts during the 3 seconds
            // doesn't shorten them.
            yield return Wait.Seconds(myAIBaseScript!.engaging ? timeBetweenTargetChecksIfEngaging : timeBetweenTargetChecksIfNotEngaging);
            if (Acts) ChooseTarget();
        }
    }

    void ChooseTarget()
    {
        // Cleared first, so that each early return below leaves no target.
        currentEnemyTarget = null;
        // Must come before the choice, as it drops the dead and refreshes the positions that
        // NearestNoticed compares.
        CheckIfWeStillHaveAwareness();
        if (enemyTargets!.Length == 0)
        {
            myAIBaseScript!.ForgetTarget();
            return;
        }
        // Who knows of nobody goes for anybody; the last in the list is left in peace.
        var chosen = NearestNoticed() ?? enemyTargets[World.Random.Range(0, enemyTargets.Length - 1)];
        if (chosen.Script == this || chosen.Transform == null) return;
        currentEnemyTarget = chosen;
        BotController.Instance?.Shout(this, chosen);
        myAIBaseScript!.SetMyTarget(chosen.Transform, chosen.Script.myLOSTarget!);
    }

    TargetEntry? NearestNoticed()
    {
        TargetEntry? nearest = null;
        float least = float.MaxValue;
        foreach (var (enemy, place) in listOfCurrentlyNoticedTargets)
        {
            // Squares keep the same order and spare the root.
            float distance = Vector3.DistanceSquared(place, Transform.Position);
            if (distance < least) (least, nearest) = (distance, enemy);
        }
        return nearest;
    }

    /// Somebody in the open before its eyes, whom it needn't look for.
    public TargetEntry? NearestInView(float halfView)
    {
        TargetEntry? nearest = null;
        float least = FarthestView;
        // The order of tests matters: DistanceTo gives the largest float for those who can't be
        // seen, so they fail before their transform is read, and the line is cast last, only for a
        // nearer enemy within the angle.
        foreach (var (enemy, _) in listOfCurrentlyNoticedTargets)
            if (DistanceTo(enemy) is var distance && distance < least
                && FastImplementations.Angle(Transform.Forward, enemy.Transform.Position - Transform.Position) < halfView && IsInOpen(enemy))
                (least, nearest) = (distance, enemy);
        return nearest;
    }

    float DistanceTo(TargetEntry enemy) => CanBeSeen(enemy) ? Vector3.Distance(enemy.Transform.Position, Transform.Position) : float.MaxValue;

    bool IsInOpen(TargetEntry enemy) => !Physics.CastLine(eyeTransform!.Position, enemy.Script.myLOSTarget!.Position, BotController.Instance!.SightMask, out _);

    static bool CanBeSeen(TargetEntry enemy) => enemy.Transform != null && enemy.Script.playerManager.IsAlive() && !enemy.Script.targetOutOfSight;

    /// The dead, those in smoke and those who vanished to another place are forgotten.
    void CheckIfWeStillHaveAwareness()
    {
        for (int i = listOfCurrentlyNoticedTargets.Count - 1; i >= 0; i--)
        {
            var (enemy, lastKnown) = listOfCurrentlyNoticedTargets[i];
            // Measures how far the enemy moved since the last check, not how far he is from the
            // bot: 30 is still walking, 36 counts as vanished.
            bool isKnown = CanBeSeen(enemy)
                && Vector3.DistanceSquared(enemy.Transform.Position, lastKnown) <= distToLoseAwareness * distToLoseAwareness;
            if (isKnown) listOfCurrentlyNoticedTargets[i] = new(enemy, enemy.Transform!.Position);
            else listOfCurrentlyNoticedTargets.RemoveAt(i);
        }
        if (listOfCurrentlyNoticedTargets.Count == 0) myAIBaseScript!.EndEngage();
    }
}
