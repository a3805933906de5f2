/*
 * Holds a gun id, 4 unless something assigns another.
 */
namespace Ferrowind;

public sealed partial class DataManager
{
    public int firstDayGunId = 4;
}
