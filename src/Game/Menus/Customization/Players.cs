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
