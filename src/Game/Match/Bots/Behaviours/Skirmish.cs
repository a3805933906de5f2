/*
 * Picks a wander point in a ring round the enemy, runs there, then sidesteps or crouches until a
 * short wait is over. Begin chooses the place and sets off; GoOn answers false once the move is
 * done or has lost its point. They share goal and goesOnAt, where zero means that the bot hasn't
 * arrived yet.
 */
namespace Ferrowind;

/// Hunts the enemy from one place round him to the next, and steps from side to side there for a moment while he is in sight. The bold don't wait long.
public sealed class Skirmish(BaseScript bot) : BotBehaviour(bot)
{
    const float OutOfSight = 15, Whim = 12, ShortestWay = 5, ChestHeight = 2, ShortestStep = 2, LongestStep = 4;
    const float CrouchChance = 0.3f, BoldCrouchChance = 0.2f;

    public float minSkirmishDistFromTarget = 7, maxSkirmishDistFromTarget = 20, maxTimeToWaitAtEachSkirmishPoint = 3;

    Vector3 goal;
    double goesOnAt;
    bool isLow;

    public override bool Begin()
    {
        if (Bot.targetTransform == null) return false;
        goal = ChoosePlace(Bot.targetTransform.Position);
        goesOnAt = 0;
        Legs.GoTo(goal, Bot.runSpeed);
        return true;
    }

    public override bool GoOn()
    {
        // Sidesteps don't change the goal, so this measures from the chosen place: with a limit of
        // 20 it is given up once the enemy is over 30 away from it.
        if (Bot.targetTransform == null || Vector3.Distance(goal, Bot.targetTransform.Position) > maxSkirmishDistFromTarget * 1.5f) return false;
        if (!Legs.HasArrived) return true;
        if (!Bot.SeesTarget) return false;
        if (goesOnAt == 0)
        {
            // Set once for each place. Talent 1 leaves no wait, so GoOn ends in this same call;
            // talent 0 waits up to 3 seconds.
            goesOnAt = Now + Random.Range(0, maxTimeToWaitAtEachSkirmishPoint) * (1 - Bot.Talent);
            Legs.Crouch(isLow = Random.Range(0f, 1f) < float.Lerp(CrouchChance, BoldCrouchChance, Bot.Talent));
        }
        // GoTo makes the bot stand up, so one that crouches stays where it is.
        if (!isLow && FindRoomAside(Random.Range(ShortestStep, LongestStep), out var place)) Legs.GoTo(place, Bot.runSpeed);
        return Now < goesOnAt;
    }

    /// Near, with a view of the enemy, and not always the same.
    Vector3 ChoosePlace(Vector3 enemy)
    {
        // If no point fits, the goal is the enemy's own position.
        var (best, least) = (enemy, float.MaxValue);
        var chest = new Vector3(0, ChestHeight, 0);
        var controller = BotController.Instance!;
        foreach (var place in controller.Places.WanderPoints)
        {
            float distance = Vector3.Distance(place, enemy), way = Vector3.Distance(place, Place);
            if (distance < minSkirmishDistFromTarget || distance > maxSkirmishDistFromTarget || way < ShortestWay || Legs.HasJustLeft(place)) continue;
            float cost = way + Random.Range(0, Whim);
            // The line is cast only for a place that could still win. A hidden one at 10 with a
            // whim of 3 costs 28 and loses to an open one at 20 with a whim of 5, which costs 25.
            if (cost < least && Bot.World.Physics.CastLine(place + chest, enemy + chest, controller.SightMask, out _)) cost += OutOfSight;
            if (cost < least) (best, least) = (place, cost);
        }
        return best;
    }
}
