/*
 * Shows the item by passing true to Show.
 */
namespace Ferrowind;

public sealed partial class bl_MiniMapItem
{
    public void ShowItem() => Show(true);
}
