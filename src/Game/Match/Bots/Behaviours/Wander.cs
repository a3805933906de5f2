namespace Ferrowind;

/// Roams the arena.
public sealed class Wander(BaseScript bot) : BotBehaviour(bot)
{
    const float LongestPause = 1.5f;

    public float wanderDiameter = 50;

    double goesOnAt;

    public override bool Begin()
    {
        var places = BotController.Instance!.Places.WanderPoints;
        if (places.Count == 0) return false;
        // The last try counts, however far it lies.
        var goal = Place;
        for (int tries = 0; tries < 8 && (tries == 0 || Vector3.Distance(goal, Place) > wanderDiameter / 2); tries++) goal = places[Random.Range(0, places.Count)];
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
