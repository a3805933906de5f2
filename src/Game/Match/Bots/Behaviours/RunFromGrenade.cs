namespace Ferrowind;

/// Away from whatever is about to explode.
public sealed class RunFromGrenade(BaseScript bot) : BotBehaviour(bot)
{
    public float distToRunFromGrenades = 10;

    readonly List<Collider> found = [];
    readonly int mask = Projectile.Mask;

    Vector3 grenade;

    public override bool IsHasty => true;

    public bool SeesOne()
    {
        Bot.World.Physics.Overlap(Place, distToRunFromGrenades, mask, found);
        foreach (var thing in found)
        {
            grenade = thing.Transform.Position;
            // What flies away, such as his own throw, frightens nobody.
            if (thing.Body is not { } body || Vector3.Dot(body.Velocity, grenade - Place) <= 0) return true;
        }
        return false;
    }

    public override bool Begin()
    {
        var (best, least) = (Place, float.MaxValue);
        foreach (var place in BotController.Instance!.Places.WanderPoints)
        {
            if (Vector3.Distance(place, grenade) < distToRunFromGrenades) continue;
            // Never past the thing itself.
            float cost = Vector3.Distance(place, Place) + (Vector3.Dot(place - Place, grenade - Place) > 0 ? distToRunFromGrenades * 2 : 0);
            if (cost < least) (best, least) = (place, cost);
        }
        Legs.GoTo(best, Bot.sprintSpeed);
        return true;
    }

    public override bool GoOn() => !Legs.HasArrived && SeesOne();
}
