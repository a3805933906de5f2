/*
 * Leads a player along a path of corners while he has nobody to fight. GoOn, meant for each frame,
 * skips the corners that he has reached, plans when the path is used up or six seconds have
 * passed, and steers to the next corner. An empty way stands for having no plan: Forget and
 * GetUnstuck clear it, and GoOn then plans anew.
 */
namespace Ferrowind.Fights;

/// Runs through the arena: to the nearest dot on the little map, or just somewhere; and out through the gate when it opens.
sealed class Walk(PlayerManager me, Hands hands)
{
    const float CornerReached = 1.3f, Straight = 50, SecondsBetweenPlans = 6, Patience = 1.5f, GateReach = 8;

    readonly List<Vector3> way = [];

    Vector3 resting;
    double restingSince, nextPlan;
    int corner;
    bool avoidsEnemies;

    double Now => me.World.Time.Now;
    Vector3 Place => me.Transform.Position;

    public void Forget() => way.Clear();

    public void GoOn()
    {
        hands.Hold(Key.MouseLeft, false);
        // He counts as stuck after more than 1.5 s within a distance of 1 from resting, which
        // moves along when he gets farther.
        if (Vector3.Distance(Place, resting) > 1) (resting, restingSince) = (Place, Now);
        else if (Now - restingSince > Patience) GetUnstuck();
        while (corner < way.Count && Towards(way[corner]).Length() < CornerReached) corner++;
        if (corner >= way.Count || Now > nextPlan) Plan();
        // He turns on the spot until the corner is less than 50 degrees off, and then runs while
        // he turns on.
        bool goes = corner < way.Count && hands.TurnTo(Towards(way[corner])) < Straight;
        hands.Walk(goes ? 1 : 0, 0, runs: goes);
    }

    void GetUnstuck()
    {
        way.Clear();
        hands.Jump();
        (restingSince, avoidsEnemies) = (Now, !avoidsEnemies);
    }

    void Plan()
    {
        (nextPlan, corner) = (Now + SecondsBetweenPlans, 0);
        if (BotController.Instance?.Places.WanderPoints is not { Count: > 0 } places) return;
        var goal = places[me.World.Random.Range(0, places.Count)];
        var nearest = MatchRun.OthersAlive(me).MinBy(other => Vector3.Distance(other.Transform.Position, Place));
        if (nearest != null && !avoidsEnemies && me.World.Random.Range(0, 2) == 0) goal = nearest.Transform.Position;
        bool mayLeave = me.playerAbilityParameters.CanPlayerOpenGate() && MatchRun.Manager.IsPlayerAllowedToOpenGate();
        // A gate that he may open outranks both the random place and the nearest player.
        if (mayLeave && me.World.Scenes.First<GateController>() is { } gate)
            me.World.Navigation.Nearest(gate.Transform.Position, GateReach, out goal);
        me.World.Navigation.Path(Place, goal, way);
        avoidsEnemies = false;
    }

    Vector3 Towards(Vector3 place) => (place - Place) with { Y = 0 };
}
