/*
 * Describes one crate: its id, its picture and its items.
 */
namespace Ferrowind;

public sealed class CrateData
{
    public int crateId;

    /// Floats above it.
    public string image = "";
    public List<CrateItemData> crateItems = [];
}
