namespace Ferrowind;

/// A quick step or jump aside. Nobody shoots meanwhile.
public sealed class Dodge(BaseScript bot) : BotBehaviour(bot)
{
    const float Width = 5, SecondsToRecover = 0.5f, JumpChance = 0.35f;

    public float dodgingSpeed = 6, dodgingTime = 0.5f;

    double endsAt;

    public override bool IsHasty => true;

    public override bool Begin()
    {
        if (!FindRoomAside(Width, out var place)) return false;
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
}
