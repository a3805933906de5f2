namespace Ferrowind;

public struct PlayerCustomizableItem : IEquatable<PlayerCustomizableItem>
{
    public int itemId;
    public string? name;
    public float price;
    public ItemCategory category;

    /// The same thing by its number or by its name.
    public readonly bool Equals(PlayerCustomizableItem other) => itemId == other.itemId || !string.IsNullOrEmpty(other.name) && other.name == name;

    public static bool operator ==(PlayerCustomizableItem one, PlayerCustomizableItem other) => one.Equals(other);
    public static bool operator !=(PlayerCustomizableItem one, PlayerCustomizableItem other) => !one.Equals(other);

    public override readonly bool Equals(object? obj) => obj is PlayerCustomizableItem other && Equals(other);

    /// Neither number nor name alone tells things apart.
    public override readonly int GetHashCode() => 0;
}

public enum ItemCategory { body, head, pant }
