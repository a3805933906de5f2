namespace Ferrowind;

/// Gets out of the enemy's sight for a while.
public sealed class TakeCover(BaseScript bot) : BotBehaviour(bot)
{
    const float Farthest = 25, EyeHeight = 3;

    public float minTimeInCover = 5, maxTimeInCover = 10;

    double comesOutAt;

    public bool IsThere { get; private set; }

    public override bool Begin()
    {
        if (Bot.targetTransform == null) return false;
        IsThere = false;
        var (best, least) = (Place, Farthest);
        var enemy = Bot.targetTransform.Position + new Vector3(0, EyeHeight, 0);
        var controller = BotController.Instance!;
        foreach (var place in controller.Places.CoverPoints)
        {
            float distance = Vector3.Distance(place, Place);
            if (distance >= least || !Bot.World.Physics.CastLine(enemy, place + new Vector3(0, EyeHeight, 0), controller.SightMask, out _)) continue;
            (best, least) = (place, distance);
        }
        if (least == Farthest) return false;
        Legs.GoTo(best, Bot.sprintSpeed);
        comesOutAt = Now + Random.Range(minTimeInCover, maxTimeInCover);
        return true;
    }

    /// Once discovered it is no cover any more.
    public override bool GoOn()
    {
        IsThere |= Legs.HasArrived;
        return Now < comesOutAt && !(IsThere && Bot.SeesTarget);
    }

    public override void End() => IsThere = false;
}
