namespace Ferrowind;

/// Runs at the player and bites.
public sealed class creeper : Creature
{
    const float Bite = 50;

    public float runspeed = 5, attackdistance = 1.5f;

    protected override float DeathPush => 120;

    /// Called by the clip in which it bites.
    public void Attack() =>
        player?.Get<PlayerManager>()?.Damage(new()
            { damage = Bite, originalSource = Transform, damageType = DamageParameters.DamageType.melee }, dontCheckCanfire: true);

    protected override void Live()
    {
        CachedAnimator?.SetFloat("speed", agent.Velocity.Length() / walkspeed);
        bool isNear = false;
        if (!Notices(out var aim)) Wander();
        else if (isNear = Vector3.Distance(aim, Transform.Position) <= attackdistance) agent.Stopped = true;
        else
        {
            (agent.Speed, agent.Stopped, agent.Destination) = (runspeed, false, player!.Transform.Position);
            TurnTowards(aim);
        }
        CachedAnimator?.SetBool("attack", isNear);
    }
}
