namespace Ferrowind.Engine.Rendering.Device;

/// The sky of one view without what lies behind the ground. A processor that draws needs as long for that, pixel by pixel.
internal sealed class OpenSky(Vector3[] places, int[] triangles)
{
    /// The sky is made of cells of two triangles.
    const int CellCorners = 6;
    /// Higher up all is drawn: a narrow gap that opens between two roofs would be dark until a glance finds it.
    const float HighestGround = -0.25f;

    readonly int[] seenIn = new int[triangles.Length / CellCorners]; // the last glance that saw each cell
    readonly int[] corners = new int[triangles.Length];
    int used;

    public ReadOnlySpan<int> Corners => corners.AsSpan(0, used);

    /// Without a glance all of it shows.
    public void Choose(Glance? glance)
    {
        used = 0;
        for (int i = 0; i < seenIn.Length; i++)
        {
            var cell = triangles.AsSpan(i * CellCorners, CellCorners);
            if (glance != null && places[cell[0]].Y < HighestGround)
            {
                if (glance.SeesSky(places[cell[0]], places[cell[1]], places[cell[2]], places[cell[4]])) seenIn[i] = glance.Number;
                if (glance.Number - seenIn[i] >= Glance.Round) continue;
            }
            cell.CopyTo(corners.AsSpan(used));
            used += CellCorners;
        }
    }
}
