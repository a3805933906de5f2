namespace Ferrowind;

/// The soldiers and the clothes that the player owns.
public sealed class PlayerItemDataContainer
{
    const byte FirstMan = 1, FirstWoman = 2, FirstTextures = 14;

    public List<PlayerItemData> unlockedPlayerItems = [New(FirstMan, FirstMan), New(FirstWoman, FirstWoman)];
    public List<byte> unlockedTextures = [.. Enumerable.Range(1, FirstTextures).Select(id => (byte)id)];

    public PlayerItemData? Equipped => unlockedPlayerItems.Find(item => item.isEquipped);

    public PlayerItemData? Soldier(int id) => unlockedPlayerItems.Find(item => item.itemId == id);
    public bool HasClothes(int id) => unlockedTextures.Contains((byte)id);

    public void AddSoldier(int id, int clothes) => unlockedPlayerItems.Add(New((byte)id, (byte)clothes));
    public void AddClothes(int id) => unlockedTextures.Add((byte)id);

    /// Puts on this soldier, and no other. False, and nothing happens, when he isn't owned.
    public bool Equip(int id)
    {
        if (Soldier(id) == null) return false;
        foreach (var item in unlockedPlayerItems) item.isEquipped = item.itemId == id;
        return true;
    }

    /// False, and nothing happens, unless both are owned.
    public bool Dress(int id, int clothes)
    {
        if (Soldier(id) is not { } soldier || !HasClothes(clothes)) return false;
        soldier.equippedTextureId = (byte)clothes;
        return true;
    }

    /// Puts on the first soldier of that gender, in his own clothes.
    public void EquipFirst(Gender gender)
    {
        byte id = gender == Gender.Female ? FirstWoman : FirstMan;
        if (Soldier(id) == null) AddSoldier(id, id);
        Equip(id);
        Equipped!.equippedTextureId = id;
    }

    static PlayerItemData New(byte id, byte clothes) => new() { itemId = id, equippedTextureId = clothes };
}
