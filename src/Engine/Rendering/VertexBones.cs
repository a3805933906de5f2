/*
 * Packs each vertex's four bone weights into two integers for the shader, translating the mesh's
 * bone numbers into palette entries on the way.
 */
using System.Runtime.InteropServices;
using Ferrowind.Engine.Assets;

namespace Ferrowind.Engine.Rendering;

/// The four palette entries that move a vertex, a byte each, and how much each does; the shares add up to 255.
[StructLayout(LayoutKind.Sequential)]
internal readonly record struct VertexBones(uint Entries, uint Shares)
{
    public static VertexBones[] From(Mesh mesh, int[] entries)
    {
        var bones = new VertexBones[mesh.Vertices.Length];
        for (int i = 0; i < Math.Min(bones.Length, mesh.Weights.Length); i++) bones[i] = From(mesh.Weights[i], entries);
        return bones;
    }

    static VertexBones From(in BoneWeights w, int[] entries)
    {
        // The lower limit avoids dividing by zero when a vertex has no weight; the first bone then
        // gets all 255.
        float whole = MathF.Max(w.WeightA + w.WeightB + w.WeightC + w.WeightD, 1e-6f);
        uint b = Share(w.WeightB / whole), c = Share(w.WeightC / whole), d = Share(w.WeightD / whole);
        // The first share takes what rounding leaves: weights of 0.5 and 0.5 give b = 128 and a =
        // 127. Min keeps the unsigned subtraction from wrapping.
        uint a = 255 - Math.Min(255, b + c + d);
        return new(Entry(w.A, entries) | Entry(w.B, entries) << 8 | Entry(w.C, entries) << 16 | Entry(w.D, entries) << 24, a | b << 8 | c << 16 | d << 24);
    }

    static uint Share(float part) => (uint)(part * 255 + 0.5f);

    /// <summary>
    /// As unsigned, a negative bone becomes huge, so one comparison catches both ends; such a bone
    /// falls back to entry 0.
    /// </summary>
    static uint Entry(int bone, int[] entries) => (uint)bone < (uint)entries.Length ? (uint)entries[bone] : 0;
}
