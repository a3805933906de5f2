using Raylib_cs;

namespace Ferrowind.Engine.Rendering.Device;

/// Corners of flat pictures in the graphics memory, written anew each frame.
internal sealed unsafe class QuadBuffer
{
    const int Float = 0x1406, Byte = 0x1401;
    const int IndicesPerQuad = 6, LeastCapacity = 512;
    static readonly int[] corners = [0, 1, 2, 0, 2, 3];

    uint array, vertices, indices;
    int capacity;

    public void Load(ReadOnlySpan<QuadCorner> quads)
    {
        if (quads.Length / 4 > capacity) Grow(quads.Length / 4);
        if (quads.Length == 0) return;
        fixed (QuadCorner* first = quads) Rlgl.UpdateVertexBuffer(vertices, first, quads.Length * sizeof(QuadCorner), 0);
    }

    public void Draw(int first, int count)
    {
        Rlgl.EnableVertexArray(array);
        Gl.DrawElements(Gl.Triangles, count * IndicesPerQuad, Gl.UnsignedInt, first * IndicesPerQuad * sizeof(int));
    }

    void Grow(int count)
    {
        if (capacity > 0)
        {
            Rlgl.UnloadVertexArray(array);
            Rlgl.UnloadVertexBuffer(vertices);
            Rlgl.UnloadVertexBuffer(indices);
        }
        capacity = Math.Max(LeastCapacity, count * 2);
        array = Rlgl.LoadVertexArray();
        Rlgl.EnableVertexArray(array);
        vertices = Rlgl.LoadVertexBuffer(null, capacity * 4 * sizeof(QuadCorner), true);
        Attribute(0, 3, Float, false, 0);
        Attribute(1, 2, Float, false, 12);
        Attribute(3, 4, Byte, true, 20);
        var order = new int[capacity * IndicesPerQuad];
        for (int i = 0; i < order.Length; i++) order[i] = i / IndicesPerQuad * 4 + corners[i % IndicesPerQuad];
        fixed (int* first = order) indices = Rlgl.LoadVertexBufferElement(first, order.Length * sizeof(int), false);
        Rlgl.DisableVertexArray();
    }

    static void Attribute(uint slot, int count, int type, bool fraction, int offset)
    {
        Rlgl.SetVertexAttribute(slot, count, type, fraction, sizeof(QuadCorner), offset);
        Rlgl.EnableVertexAttribute(slot);
    }
}
