/*
 * Draws six random wander points, walks to the one with the most room round it, and pauses there
 * briefly. Seeing the target ends it at once, on the way or in the pause.
 */
namespace Ferrowind;

/// Roams the arena, rather where nobody else is.
public sealed class Wander(BaseScript bot) : BotBehaviour(bot)
{
    const float LongestPause = 1.5f;
    const int Choices = 6;

    public float wanderDiameter = 50;

    double goesOnAt;

    public override bool Begin()
    {
        var places = BotController.Instance!.Places.WanderPoints;
        if (places.Count == 0) return false;
        // If all draws were places just left, it stays where it is and only pauses.
        var (goal, most) = (Place, float.MinValue);
        for (int i = 0; i < Choices; i++)
        {
            var place = places[Random.Range(0, places.Count)];
            if (Legs.HasJustLeft(place)) continue;
            // Beyond 25, each unit of way costs one of room: a place 40 away with 30 of room
            // counts 15, and loses to one 20 away with 18.
            float tooFar = MathF.Max(0, Vector3.Distance(place, Place) - wanderDiameter / 2),
                room = BotController.Instance.RoomAt(place, Bot.playerManager.targetScript!) - tooFar;
            if (room > most) (goal, most) = (place, room);
        }
        Legs.GoTo(goal, Bot.idleSpeed);
        goesOnAt = 0;
        return true;
    }

    public override bool GoOn()
    {
        if (Bot.SeesTarget) return false;
        if (!Legs.HasArrived) return true;
        if (goesOnAt == 0) goesOnAt = Now + Random.Range(0, LongestPause);
        return Now < goesOnAt;
    }
}
