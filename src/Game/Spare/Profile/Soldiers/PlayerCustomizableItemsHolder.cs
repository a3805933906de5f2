namespace Ferrowind;

/// Single clothes with their prices. An unknown one has none.
public sealed class PlayerCustomizableItemsHolder
{
    static readonly WorldValue<PlayerCustomizableItemsHolder> instance = new(() => DataTable.Read<PlayerCustomizableItemsHolder>("PlayerDataHolder"));

    public List<PlayerCustomizableItem> playerCustomizableItemList = [];

    public static PlayerCustomizableItemsHolder Instance => instance.Value;

    public PlayerCustomizableItem GetCustomizableItemDataOf(string name) =>
        playerCustomizableItemList.Find(item => !string.IsNullOrEmpty(name) && item.name == name);

    public PlayerCustomizableItem GetCustomizableItemDataOf(byte itemId) => playerCustomizableItemList.Find(item => item.itemId == itemId);
}
