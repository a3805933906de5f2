namespace Ferrowind;

public static partial class Utility
{
    /// An unknown layer acts on bit 31, which no layer uses.
    public static int AddLayerToMask(int mask, string layerName) => mask | Bit(layerName);
    public static int RemoveLayerFromMask(int mask, string layerName) => mask & ~Bit(layerName);

    static int Bit(string layerName) => 1 << (World.Current.Layers.Number(layerName) & 31);
}
