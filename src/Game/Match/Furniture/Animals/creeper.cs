namespace Ferrowind;

/// Runs at a player and bites.
public sealed class creeper : Creature
{
    const float Bite = 50;

    public float runspeed = 5, attackdistance = 1.5f;

    protected override float DeathPush => 120;

    /// Called by the clip in which it bites.
    public void Attack() =>
        Noticed?.Get<PlayerManager>()?.Damage(new()
            { damage = Bite, mishap = Mishap.Sting, originalSource = Transform, damageType = DamageParameters.DamageType.melee }, dontCheckCanfire: true);

    protected override void Live()
    {
        CachedAnimator?.SetFloat("speed", agent.Velocity.Length() / walkspeed);
        bool isNear = false;
        if (Noticed is not { } hunted) Wander();
        else if (isNear = Vector3.Distance(ChestOf(hunted), Transform.Position) <= attackdistance) agent.Stopped = true;
        else
        {
            (agent.Speed, agent.Stopped, agent.Destination) = (runspeed, false, hunted.Transform.Position);
            TurnTowards(hunted.Transform.Position);
        }
        CachedAnimator?.SetBool("attack", isNear);
    }
}
