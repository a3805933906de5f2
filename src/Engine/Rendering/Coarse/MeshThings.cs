using Ferrowind.Engine.Assets;

namespace Ferrowind.Engine.Rendering;

/// The separate things that a mesh consists of: a buckle, a lens, a sleeve. Triangles with a common place belong together.
internal sealed class MeshThings
{
    readonly Dictionary<Vector3, Vector3> joined = []; // a place leads to another one of the same thing, up to a last one
    readonly Dictionary<Vector3, Bounds> boxes = [];

    public MeshThings(Mesh mesh)
    {
        foreach (int[] part in mesh.Parts)
        {
            for (int i = 0; i + 2 < part.Length; i += 3)
            {
                Join(mesh.Vertices[part[i]], mesh.Vertices[part[i + 1]]);
                Join(mesh.Vertices[part[i]], mesh.Vertices[part[i + 2]]);
            }
        }
        foreach (int vertex in mesh.Parts.SelectMany(part => part))
        {
            var place = mesh.Vertices[vertex];
            boxes[Of(place)] = boxes.GetValueOrDefault(Of(place), Bounds.Empty).With(place);
        }
    }

    /// A place that stands for the whole thing.
    public Vector3 Of(Vector3 place)
    {
        var last = place;
        int steps = 0;
        for (; joined.TryGetValue(last, out var next); steps++) last = next;
        if (steps > 1) joined[place] = last; // the next question takes the short way
        return last;
    }

    public float SizeOf(Vector3 place) => boxes[Of(place)].Size.Length();

    void Join(Vector3 a, Vector3 b)
    {
        var (first, second) = (Of(a), Of(b));
        if (first != second) joined[first] = second;
    }
}
