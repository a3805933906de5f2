namespace Ferrowind;

/// Goes straight for an enemy whom it doesn't see yet.
public sealed class Hunt(BaseScript bot) : BotBehaviour(bot)
{
    const float Escaped = 7;

    Vector3 goal;

    public override bool Begin()
    {
        if (Bot.SeesTarget || Bot.targetTransform is not { } enemy) return false;
        Legs.GoTo(goal = enemy.Position, Bot.runSpeed);
        return true;
    }

    public override bool GoOn() =>
        !Bot.SeesTarget && !Legs.HasArrived && Bot.targetTransform is { } enemy && Vector3.Distance(enemy.Position, goal) < Escaped;
}
