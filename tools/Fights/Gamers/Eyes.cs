/*
 * Chooses whom a player fights, and where he turns when somebody unseen hits him. Look, meant for
 * each frame, takes the nearest player in view as Foe, moves readyAt to the moment when he has
 * grasped the sight, and then has FeelHits compare his health with that of the last call. After
 * Look there is either a Foe or an Alarm, not both, as FeelHits drops hitFrom while there is a
 * Foe.
 */
namespace Ferrowind.Fights;

/// Whom a player has seen on his screen, after the moment that he needs to grasp it, and where a hit came from.
sealed class Eyes(PlayerManager me, Skill skill)
{
    const float HalfView = 45, Loyalty = 6, SecondsToChange = 0.15f, SecondsToForget = 0.6f, SecondsOfAlarm = 1, AlarmError = 15, Noticeable = 0.5f;

    readonly int mask = LayerHolder.RayMask("visibility");

    double readyAt, lastSight, alarmAt;
    float health;
    Vector3? hitFrom;

    public PlayerManager? Foe { get; private set; }
    public double FoeSince { get; private set; }

    /// The way that the arrow on the screen shows.
    public Vector3? Alarm => hitFrom != null && Now >= alarmAt ? hitFrom : null;

    double Now => me.World.Time.Now;
    float Reaction => me.World.Random.Range(skill.QuickestReaction, skill.SlowestReaction);

    /// True when there is somebody to fight.
    public bool Look()
    {
        if (Nearest() is { } seen)
        {
            // A first sight costs a whole Reaction, a change of foe just 0.15 s. Math.Max keeps a
            // readyAt that is later still, so changing foes can't cut a reaction short.
            if (Foe == null && Now > readyAt) readyAt = Now + Reaction;
            else if (seen != Foe) readyAt = Math.Max(readyAt, Now + SecondsToChange);
            if (seen != Foe) (Foe, FoeSince) = (seen, Now);
            // A foe who slips out of view stays Foe for 0.6 s from here, so a short cover costs no
            // new reaction.
            lastSight = Now;
        }
        else if (Now - lastSight > SecondsToForget) Foe = null;
        FeelHits();
        return Foe != null && Now >= readyAt;
    }

    public void Calm() => hitFrom = null;

    /// <summary>
    /// With health at 0 the first FeelHits of the next life sees no loss and just notes the new
    /// health.
    /// </summary>
    public void Forget() => (Foe, hitFrom, health) = (null, null, 0);

    PlayerManager? Nearest()
    {
        PlayerManager? nearest = null;
        float least = float.MaxValue;
        foreach (var other in MatchRun.Manager.playerList.Values)
        {
            if (!IsInView(other)) continue;
            // A foe at 14 counts as 8: somebody at 10 doesn't take his place, somebody at 7 does.
            float distance = Vector3.Distance(other.Transform.Position, me.Transform.Position) - (other == Foe ? Loyalty : 0);
            if (distance < least) (least, nearest) = (distance, other);
        }
        return nearest;
    }

    bool IsInView(PlayerManager other)
    {
        if (other == me || !other.IsAlive() || other.isPlayerHidden || !me.playerAbilityParameters.CanFire(me, other)) return false;
        var (eye, chest) = (me.fpsCamera!.Transform, Hands.Chest(other));
        return FastImplementations.Angle(eye.Forward, chest - eye.Position) < HalfView && !me.World.Physics.CastLine(eye.Position, chest, mask, out _);
    }

    void FeelHits()
    {
        float left = me.playerHealth.HealthPoints;
        // Until it lapses, 1 s after alarmAt, further hits don't replace an alarm.
        if (Foe != null || Now > alarmAt + SecondsOfAlarm) hitFrom = null;
        if (left < health - Noticeable && Foe == null && hitFrom == null && me.playerHealth.GetDamageParameters().originalSource.Live() is { } source)
        {
            float error = me.World.Random.Range(-AlarmError, AlarmError) * MathF.PI / 180;
            hitFrom = Vector3.Transform((source.Position - me.Transform.Position) with { Y = 0 }, Quaternion.CreateFromAxisAngle(Vector3.UnitY, error));
            alarmAt = Now + Reaction;
        }
        health = left;
    }
}
