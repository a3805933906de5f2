/*
 * Flips and tests single bits in layer masks.
 */
namespace Ferrowind;

public static partial class Utility
{
    public static int ToggleLayerFromMask(int mask, string layerName) => mask ^ Bit(layerName);
    /// <summary>
    /// Layers wrap: 33 tests bit 1.
    /// </summary>
    public static bool IsInLayerMask(int layer, int layermask) => (layermask & 1 << (layer & 31)) != 0;
}
