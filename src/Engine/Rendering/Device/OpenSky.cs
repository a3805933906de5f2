namespace Ferrowind.Engine.Rendering.Device;

/// The parts of the sky that show between the walls of one view. A processor that draws needs as long for the others, pixel by pixel.
internal sealed class OpenSky(Vector3[] places, int[] triangles)
{
    /// The sky is made of cells of two triangles.
    const int CellCorners = 6;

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
            if (glance != null)
            {
                if (glance.SeesSky(places[cell[0]], places[cell[1]], places[cell[2]], places[cell[4]])) seenIn[i] = glance.Number;
                if (glance.Number - seenIn[i] >= Glance.Round) continue;
            }
            cell.CopyTo(corners.AsSpan(used));
            used += CellCorners;
        }
    }
}
