/*
 * Finds a crate's contents and picture by its id. An unknown crate gives null, except for a single
 * item, which comes back new and empty.
 */
namespace Ferrowind;

public sealed partial class CrateDataHolder
{
    public List<CrateItemData>? GetCrateItemDataList(int crateId) => GetCrateDataOf(crateId)?.crateItems;
    public Sprite? GetCrateItemSpriteOf(int crateId) => GetCrateDataOf(crateId) is { } crate ? World.Current.Assets.Load<Sprite>(crate.image) : null;

    /// So much of nothing when the crate has fewer.
    public CrateItemData GetCrateItemData(int crateId, int index) => GetCrateItemDataList(crateId)?.ElementAtOrDefault(index) ?? new();
}
