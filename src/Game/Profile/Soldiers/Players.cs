namespace Ferrowind;

/// A soldier that one can buy and wear.
public struct Players
{
    public int playerCombinationId;
    public string? name;

    /// The body, 1 to 8, and its parts.
    public int playerId;
    public List<int>? playerCombination;

    public int defualtTextureId;

    /// In diamonds.
    public int playerPrice;

    public List<CustomizableItemFunction>? functions;
}

public struct CustomizableItemFunction
{
    public ItemFunction functions;

    /// A percentage or a number, by kind; then what the menus show.
    public float value, uiValue;

    /// Seconds, for what begins with a kill.
    public float time;

    /// The term of its text.
    public string? description;
}

/// What a soldier is better at than others.
public enum ItemFunction
{
    ppDamMinus, headDamMinus,
    extraMedkit, extraGrenades, extraSoundwave, extraSmoke, extraFlash,
    healthPlus, armourHealthPlus, damageMinus,
    extraC4, speedPlus,
    headDamMinusAfterKill, healthAddPerKill, damageMinusAfterKill,
}
