/*
 * Sprints to the cheapest cover point that hides a crouching bot, and stays until time is up or it
 * sees the enemy while down. Begin picks the point and notes in isLow whether a standing bot shows
 * over it. GoOn then uses isLow to decide between bobbing up and down and staying down, and End
 * makes the bot stand again.
 */
namespace Ferrowind;

/// Gets out of the enemy's sight for a while: behind a wall, or behind something low over which it rises to shoot.
public sealed class TakeCover(BaseScript bot) : BotBehaviour(bot)
{
    const float Farthest = 25, EyeHeight = 3, CrouchingHeight = 1.7f, WorthOfLowCover = 10, ShortestTurn = 0.8f, LongestTurn = 2.2f;

    public float minTimeInCover = 5, maxTimeInCover = 10;

    double comesOutAt, nextTurn;
    bool isLow, isDown;

    public bool IsThere { get; private set; }

    public override bool Begin()
    {
        if (Bot.targetTransform == null) return false;
        (IsThere, isLow) = (false, false);
        var (best, least) = (Place, Farthest);
        var enemy = Bot.targetTransform.Position + new Vector3(0, EyeHeight, 0);
        foreach (var place in BotController.Instance!.Places.CoverPoints)
        {
            float cost = Vector3.Distance(place, Place);
            // The line casts come last, and only for a place that could win even with the bonus
            // for low cover.
            if (cost >= Farthest || cost - WorthOfLowCover >= least || !IsHidden(place, CrouchingHeight, enemy)) continue;
            bool showsHead = !IsHidden(place, EyeHeight, enemy);
            // A low wall at 20 costs 10 and so beats a full one at 12.
            if (showsHead) cost -= WorthOfLowCover;
            if (cost < least) (best, least, isLow) = (place, cost, showsHead);
        }
        // Accepted costs are below Farthest, so an unchanged value means that nothing was found.
        if (least == Farthest) return false;
        Legs.GoTo(best, Bot.sprintSpeed);
        // The time runs from here, so a long way shortens the stay.
        comesOutAt = Now + Random.Range(minTimeInCover, maxTimeInCover);
        return true;
    }

    /// Once discovered it is no cover any more.
    public override bool GoOn()
    {
        if (!IsThere && !Legs.HasArrived) return Now < comesOutAt;
        // With isDown false and the turn due now, the bot crouches in this same call.
        if (!IsThere) (IsThere, isDown, nextTurn) = (true, false, Now);
        else if (isDown && Bot.SeesTarget) return false;
        if (Now >= nextTurn)
        {
            // Behind low cover this alternates; behind a full wall it stays true.
            Legs.Crouch(isDown = !isDown || !isLow);
            nextTurn = Now + Random.Range(ShortestTurn, LongestTurn);
        }
        return Now < comesOutAt;
    }

    public override void End()
    {
        IsThere = false;
        Legs.Crouch(false);
    }

    bool IsHidden(Vector3 place, float height, Vector3 from) =>
        Bot.World.Physics.CastLine(from, place + new Vector3(0, height, 0), BotController.Instance!.SightMask, out _);
}
