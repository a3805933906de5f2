namespace Ferrowind;

sealed class PlayerItemDataSaveType : RecordFormat<PlayerItemData>
{
    public override void Write(RecordWriter to, PlayerItemData item)
    {
        to.Write(item.itemId);
        to.Write(item.isEquipped);
        to.Write(item.equippedTextureId);
    }

    public override PlayerItemData Read(RecordReader from) => new()
    {
        itemId = from.Read<byte>(),
        isEquipped = from.Read<bool>(),
        equippedTextureId = from.Read<byte>(),
    };
}
