namespace Ferrowind;

/// Strolls about, and stops to look at the player.
public sealed class TrooperNPC : Creature
{
    public Transform? target;

    /// Turns the body a little, the head and the eyes.
    public AimSolver? head;

    /// How much the head follows its target.
    public float lookweight { get; private set; }

    protected override float DeathPush => 2000;

    protected override void Live()
    {
        if (Notices(out var aim) && Physics.CastRay(Transform.Position, aim - Transform.Position, viewdistance, mask, out var hit) && hit.Object?.Tag == Constants.PlayerTag)
        {
            (agent.Stopped, agent.TurnsObject, lookweight) = (true, false, 1);
            TurnTowards(hit.Point);
        }
        else Wander();
        if (head != null) (head.Target, head.Weight) = (target, lookweight);
        if (CachedAnimator is { } animator && Time.Delta > 0) agent.Velocity = animator.RootMotion / Time.Delta;
    }

    protected override void Wander()
    {
        lookweight = 0;
        CachedAnimator?.SetFloat("speed", Transform.DirectionToLocal(agent.Velocity).Length());
        base.Wander();
    }
}
