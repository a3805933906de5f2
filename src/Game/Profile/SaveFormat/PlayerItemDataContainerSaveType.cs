namespace Ferrowind;

sealed class PlayerItemDataContainerSaveType : RecordFormat<PlayerItemDataContainer>
{
    public override void Write(RecordWriter to, PlayerItemDataContainer items)
    {
        to.Write(items.unlockedPlayerItems);
        to.Write(items.unlockedTextures);
    }

    public override PlayerItemDataContainer Read(RecordReader from) => new()
    {
        unlockedPlayerItems = from.Read<List<PlayerItemData>>(),
        unlockedTextures = from.Read<List<byte>>(),
    };
}
