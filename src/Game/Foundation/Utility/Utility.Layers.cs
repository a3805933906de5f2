namespace Ferrowind;

public static partial class Utility
{
    /// An unknown layer acts on bit 31, which no layer uses.
    public static int AddLayerToMask(int mask, string layerName) => mask | Bit(layerName);
    public static int RemoveLayerFromMask(int mask, string layerName) => mask & ~Bit(layerName);
    public static int ToggleLayerFromMask(int mask, string layerName) => mask ^ Bit(layerName);
    public static bool IsInLayerMask(int layer, int layermask) => (layermask & 1 << (layer & 31)) != 0;

    static int Bit(string layerName) => 1 << (World.Current.Layers.Number(layerName) & 31);
}
