/*
 * Holds the list of crates read from the "crates" table, one holder for each world, and finds a
 * crate by its id.
 */
namespace Ferrowind;

/// The kinds of gift crates.
public sealed partial class CrateDataHolder
{
    static readonly WorldValue<CrateDataHolder> instance = new(() => DataTable.Read<CrateDataHolder>("crates", table => table.crateDataList));

    public List<CrateData> crateDataList = [];

    public static CrateDataHolder Instance => instance.Value;

    /// <summary>
    /// Searches from the front: the first match wins, and an unknown id gives null.
    /// </summary>
    public CrateData? GetCrateDataOf(int crateId) => crateDataList.Find(crate => crate.crateId == crateId);
}

public sealed class CrateData
{
    public int crateId;

    /// Floats above it.
    public string image = "";
    public List<CrateItemData> crateItems = [];
}
