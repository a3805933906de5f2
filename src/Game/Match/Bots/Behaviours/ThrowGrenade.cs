/*
 * Halts legs, aim and turning in Begin, presses the grenade button, and holds still until both
 * delays have passed, half a second by default. End must follow to give the bot its movement back.
 */
namespace Ferrowind;

/// Stands still for the moment of a throw.
public sealed class ThrowGrenade(BaseScript bot) : BotBehaviour(bot)
{
    public float grenadeDelay = 0.25f, remainingAnimDelay = 0.25f;

    double endsAt;

    public override bool IsHasty => true;

    public override bool Begin()
    {
        Legs.Disable();
        Bot.headLookScript.Deactivate();
        Bot.animationScript.currentlyRotating = false;
        Bot.playerManager.weaponManager.GrenaeButtonPressed();
        endsAt = Now + grenadeDelay + remainingAnimDelay;
        return true;
    }

    public override bool GoOn() => Now < endsAt;

    public override void End()
    {
        Legs.Enable();
        // Out of a fight the aim stays off, so that the legs decide where it faces.
        if (Bot.engaging) Bot.headLookScript.Activate();
        Bot.animationScript.currentlyRotating = true;
    }
}
