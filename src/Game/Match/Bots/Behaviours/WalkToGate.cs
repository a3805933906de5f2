/*
 * Sends the bot sprinting to the gate when MayLeave's conditions hold, and ends on arrival or when
 * the round is won.
 */
namespace Ferrowind;

/// The last one standing leaves, and stays in the gate where all can see him.
public sealed class WalkToGate(BaseScript bot) : BotBehaviour(bot)
{
    const float Reach = 8;

    public bool MayLeave() =>
        GameManager.Instance is { } match && Bot.playerManager.playerAbilityParameters.CanPlayerOpenGate() && !Bot.playerManager.HasWonRound()
        && match.IsPlayerAllowedToOpenGate() && Gate() != null;

    public override bool Begin()
    {
        if (Gate() is not { } gate) return false;
        var goal = gate.Transform.Position;
        // The gate itself may stand off the walkable ground, so a reachable point within 8 of it
        // is preferred.
        Legs.GoTo(Bot.World.Navigation.Nearest(goal, Reach, out var near) ? near : goal, Bot.sprintSpeed);
        return true;
    }

    public override bool GoOn() => !Legs.HasArrived && !Bot.playerManager.HasWonRound();

    /// <summary>
    /// Drops the goal, or a bot stopped on its way would walk on.
    /// </summary>
    public override void End() => Legs.Stand();

    GateController? Gate() => Bot.World.Scenes.First<GateController>();
}
