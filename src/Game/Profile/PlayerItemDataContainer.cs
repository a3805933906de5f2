namespace Ferrowind;

/// The soldiers and the clothes that the player owns.
public sealed class PlayerItemDataContainer
{
    const byte FirstMan = 1, FirstWoman = 2, FirstTextures = 14;

    public List<PlayerItemData> unlockedPlayerItems = [New(FirstMan), New(FirstWoman)];
    public List<byte> unlockedTextures = [.. Enumerable.Range(1, FirstTextures).Select(id => (byte)id)];

    public PlayerItemData? Equipped => unlockedPlayerItems.Find(item => item.isEquipped);

    /// Puts on the first soldier of that gender, and no other.
    public void EquipFirst(Gender gender)
    {
        byte id = gender == Gender.Female ? FirstWoman : FirstMan;
        if (!unlockedPlayerItems.Exists(item => item.itemId == id)) unlockedPlayerItems.Add(New(id));
        foreach (var item in unlockedPlayerItems) item.isEquipped = item.itemId == id;
        Equipped!.equippedTextureId = id;
    }

    static PlayerItemData New(byte id) => new() { itemId = id, equippedTextureId = id };
}
