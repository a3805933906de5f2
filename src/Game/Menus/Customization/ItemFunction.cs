namespace Ferrowind;

/// What a soldier is better at than others.
public enum ItemFunction
{
    ppDamMinus, headDamMinus,
    extraMedkit, extraGrenades, extraSoundwave, extraSmoke, extraFlash,
    healthPlus, armourHealthPlus, damageMinus,
    extraC4, speedPlus,
    headDamMinusAfterKill, healthAddPerKill, damageMinusAfterKill,
}
