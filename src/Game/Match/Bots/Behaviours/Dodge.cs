namespace Ferrowind;

/// A quick step or jump aside. Nobody shoots meanwhile.
public sealed class Dodge(BaseScript bot) : BotBehaviour(bot)
{
    const float Width = 5, Foothold = 1.5f, SecondsToRecover = 0.5f, JumpChance = 0.35f;

    public float dodgingSpeed = 6, dodgingTime = 0.5f;

    double endsAt;

    public override bool IsHasty => true;

    public override bool Begin()
    {
        if (Bot.targetTransform == null) return false;
        var towards = FastImplementations.GetNormalize((Bot.targetTransform.Position - Place) with { Y = 0 });
        var aside = new Vector3(towards.Z, 0, -towards.X) * (Random.Range(0, 2) == 0 ? Width : -Width);
        if (!FindRoom(aside, out var place) && !FindRoom(-aside, out place)) return false;
        Legs.GoTo(place, dodgingSpeed);
        if (Random.Range(0f, 1f) < JumpChance) Legs.Jump();
        Bot.headLookScript.Deactivate();
        Bot.animationScript.currentlyRotating = false;
        endsAt = Now + dodgingTime;
        return true;
    }

    public override bool GoOn()
    {
        if (Now < endsAt && !Legs.IsOnLink) return true;
        Recover();
        return false;
    }

    /// Cut short, it takes a moment to find the aim again.
    public override void End()
    {
        if (!Bot.animationScript.currentlyRotating) Bot.animationScript.InvokeActionCancelOnDestroy(Recover, SecondsToRecover);
    }

    void Recover()
    {
        if (Bot.engaging) Bot.headLookScript.Activate();
        Bot.animationScript.currentlyRotating = true;
    }

    bool FindRoom(Vector3 aside, out Vector3 place) =>
        Bot.World.Navigation.Nearest(Place + aside, Foothold, out place)
        && !Bot.World.Physics.CastLine(Bot.EyePosition, place with { Y = Bot.EyePosition.Y }, BotController.Instance!.SightMask, out _);
}
