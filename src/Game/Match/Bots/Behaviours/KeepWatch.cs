namespace Ferrowind;

/// Goes up to a tower, a roof or a gallery that nobody holds, and shoots from there for a while.
public sealed class KeepWatch(BaseScript bot) : BotBehaviour(bot)
{
    const float Farthest = 60, Whim = 30, Room = 10, ShortestStay = 6, LongestStay = 14, Patience = 25, Arrived = 3, CrouchChance = 0.9f;

    Vector3 lookout;
    double endsAt;

    public bool IsThere { get; private set; }

    public override bool Begin()
    {
        var (best, least) = (Place, Farthest);
        foreach (var place in BotController.Instance!.Places.Lookouts)
        {
            if (Legs.HasJustLeft(place)) continue;
            float cost = Vector3.Distance(place, Place) + Random.Range(0, Whim);
            if (cost < least && BotController.Instance.RoomAt(place, Bot.playerManager.targetScript!) > Room) (best, least) = (place, cost);
        }
        if (least == Farthest) return false;
        Legs.GoTo(lookout = best, Bot.runSpeed);
        (IsThere, endsAt) = (false, Now + Patience);
        return true;
    }

    public override bool GoOn()
    {
        if (!IsThere && Legs.HasArrived)
        {
            if (Vector3.Distance(Place, lookout) > Arrived) return false;
            (IsThere, endsAt) = (true, Now + Random.Range(ShortestStay, LongestStay));
            Legs.Crouch(Random.Range(0f, 1f) < CrouchChance);
        }
        return Now < endsAt;
    }

    public override void End()
    {
        IsThere = false;
        Legs.Crouch(false);
    }
}
