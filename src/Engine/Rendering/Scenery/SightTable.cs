using System.IO.Compression;
using System.Runtime.InteropServices;
using System.Security.Cryptography;

namespace Ferrowind.Engine.Rendering;

/// Which batches of a scenery can be seen from each cell of its space. A plain record, so that it can lie beside the arena's model.
public sealed class SightTable
{
    /// Low, since a storey higher one sees much more.
    public static readonly Vector3 CellSize = new(5, 2, 5);

    /// Computers round a little differently; a single moved wall changes the spread by more.
    const double Rounding = 5;

    /// Of the scenery that was looked at: its triangles, and how far their corners spread.
    public string Scenery = "";
    public double Spread;
    /// The corner of the first cell, and how many cells lie along each axis.
    public Vector3 Corner;
    public int Columns, Floors, Rows;
    /// For each cell the number of its set (16 bits), column by column, then row by row, then floor by floor; compressed.
    public byte[] Cells = [];
    /// One bit for each batch, set after set; compressed.
    public byte[] Sets = [];

    ushort[]? cells;
    byte[]? sets;

    internal static int BytesFor(int batches) => (batches + 7) / 8;

    /// Without anything seen yet.
    internal static SightTable Of(SceneryBatch[] batches) => new() { Scenery = Fingerprint(batches), Spread = SpreadOf(batches) };

    /// Whether the scenery still is the one that was looked at.
    internal bool Fits(SceneryBatch[] batches) => Scenery == Fingerprint(batches) && Math.Abs(Spread - SpreadOf(batches)) < Rounding;

    static double SpreadOf(SceneryBatch[] batches)
    {
        double sum = 0;
        foreach (var batch in batches)
            foreach (ref readonly var vertex in CollectionsMarshal.AsSpan(batch.Vertices)) sum += batch.IsBackdrop ? 0 : vertex.Position.LengthSquared();
        return sum;
    }

    static string Fingerprint(SceneryBatch[] batches) =>
        Convert.ToHexStringLower(SHA256.HashData(MemoryMarshal.AsBytes<int>(batches.Select(batch => batch.Triangles.Count).ToArray()))[..8]);

    /// The batches that can be seen from a place, a bit each; empty when nobody has looked from there.
    internal ReadOnlySpan<byte> SeenFrom(Vector3 eye, int batches)
    {
        cells ??= MemoryMarshal.Cast<byte, ushort>(Unpack(Cells)).ToArray();
        sets ??= Unpack(Sets);
        var cell = (eye - Corner) / CellSize;
        if (cell.X < 0 || cell.Y < 0 || cell.Z < 0 || cell.X >= Columns || cell.Y >= Floors || cell.Z >= Rows) return [];
        int set = cells[(int)cell.X + Columns * ((int)cell.Z + Rows * (int)cell.Y)];
        return sets.AsSpan(set * BytesFor(batches), BytesFor(batches));
    }

    internal static byte[] Pack(ReadOnlySpan<byte> bytes)
    {
        using var packed = new MemoryStream();
        using (var packer = new BrotliStream(packed, CompressionLevel.SmallestSize)) packer.Write(bytes);
        return packed.ToArray();
    }

    static byte[] Unpack(byte[] bytes)
    {
        using var unpacker = new BrotliStream(new MemoryStream(bytes), CompressionMode.Decompress);
        using var unpacked = new MemoryStream();
        unpacker.CopyTo(unpacked);
        return unpacked.ToArray();
    }
}
