namespace Ferrowind;

/// Takes a part off each hit for some seconds after the player's latest kill.
public sealed class DamageReductionEffectAfterKill
{
    readonly DamageReductionEffect reduction;
    readonly Clock time;

    double effectEndsAt;

    public DamageReductionEffectAfterKill(PlayerManager player, CustomizableItemFunction talent)
    {
        (reduction, time) = (new(talent.value), player.World.Time);
        player.killedEnemy += () => effectEndsAt = time.Now + talent.time;
    }

    public float GetAffectedDamage(float damage) => time.Now < effectEndsAt ? reduction.GetAffectedDamage(damage) : damage;
}
