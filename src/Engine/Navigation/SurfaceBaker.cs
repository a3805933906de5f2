/*
 * Turns the solid shapes of an arena into floor cells, rectangular fields, gates between the
 * fields and jumps off ledges. Bake feeds the shapes to Columns and then runs each step on the
 * lists that earlier steps filled. Links between cells must exist before edges can be told, edges
 * before fields can grow, and all fields before gates and leaps, since both read the field numbers
 * of other cells. Cells, fields and gates refer to each other by list index, so a list can't be
 * reordered once something points into it.
 */
using System.Runtime.InteropServices;
using static Ferrowind.Engine.Navigation.WalkableSurface;

namespace Ferrowind.Engine.Navigation;

/// Makes the walkable surface of an arena from what is solid in it.
internal sealed class SurfaceBaker
{
    const float Cell = 0.5f, WalkerHeight = 3.6f;
    /// <summary>
    /// A slope of 45 degrees rises 0.5 over one cell, which leaves a margin of 0.02 under Step.
    /// </summary>
    const float Step = 0.52f, Flattest = 0.7f;    // up to the next cell; 45 degrees
    const int LargestField = 24;
    const float DeepestDrop = 10, HighestJump = 1.5f, LeapSpacing = 4;
    const int LongestLeap = 5;                    // cells from the last foothold on a ledge to the ground below

    // the four sides of a cell, in the order of Floor's neighbours
    static readonly int[] SideX = [1, 0, -1, 0], SideZ = [0, 1, 0, -1];

    readonly Bounds area;
    readonly Columns columns;
    /// <summary>
    /// The floors of column c run from entry c up to, but not including, entry c + 1. An empty
    /// column has two equal entries, and the extra last one closes the last column.
    /// </summary>
    readonly int[] firstFloors;
    readonly List<Floor> floors = [];
    readonly List<Field> fields = [];
    /// <summary>
    /// Width is the length of a row, so the depth is the number of floors divided by it.
    /// </summary>
    readonly List<(int[] Floors, int Width)> members = []; // of each field, row by row
    readonly List<Gate> gates = [];
    bool[] isEdge = [];

    SurfaceBaker(Bounds area)
    {
        this.area = area;
        columns = new(area, Cell, Flattest);
        firstFloors = new int[columns.Width * columns.Depth + 1];
    }

    public static WalkableSurface Bake(Bounds area, IEnumerable<StandingShape> shapes)
    {
        var baker = new SurfaceBaker(area);
        foreach (var shape in shapes) baker.columns.Add(shape.Corners, shape.IsFilled);
        baker.FindFloors();
        baker.JoinFloors();
        baker.KeepFromEdges();
        baker.MakeFields();
        for (int field = 0; field < baker.members.Count; field++) baker.MakeGates(field);
        return new()
        {
            Corner = area.Min, Cell = Cell, Width = baker.columns.Width, Depth = baker.columns.Depth, Columns = baker.firstFloors,
            Floors = [.. baker.floors], Fields = [.. baker.fields], Gates = [.. baker.gates], Leaps = [.. baker.FindLeaps()],
        };
    }

    // ---- Cells

    void FindFloors()
    {
        var spans = new List<Columns.Span>();
        for (int column = 0; column < columns.Width * columns.Depth; column++)
        {
            firstFloors[column] = floors.Count;
            columns.Read(column, spans);
            for (int i = 0; i < spans.Count; i++)
            {
                // The next span limits the headroom even when it is no floor itself, which relies
                // on spans coming from the bottom up. With a top at 0 and the next bottom at 3.5
                // there is no floor here.
                float ceiling = i + 1 < spans.Count ? spans[i + 1].Bottom : float.MaxValue;
                if (!spans[i].IsFloor || ceiling - spans[i].Top < WalkerHeight) continue;
                floors.Add(new()
                {
                    X = column % columns.Width, Z = column / columns.Width, Height = spans[i].Top, Ceiling = ceiling,
                    Field = None, Right = None, Ahead = None, Left = None, Back = None,
                });
            }
        }
        firstFloors[^1] = floors.Count;
    }

    void JoinFloors()
    {
        // The span writes into the list's own storage, so the list must not grow meanwhile. Beside
        // reads no links, so those already written don't matter.
        foreach (ref var floor in CollectionsMarshal.AsSpan(floors))
            (floor.Right, floor.Ahead, floor.Left, floor.Back) = (Beside(floor, 0), Beside(floor, 1), Beside(floor, 2), Beside(floor, 3));
    }

    /// The floor on which a step to one side ends.
    int Beside(in Floor floor, int side)
    {
        int x = floor.X + SideX[side], z = floor.Z + SideZ[side];
        if (x < 0 || z < 0 || x >= columns.Width || z >= columns.Depth) return None;
        int column = z * columns.Width + x;
        for (int i = firstFloors[column]; i < firstFloors[column + 1]; i++)
        {
            var other = floors[i];
            // The headroom shared by both cells: from 0 to a neighbour at 0.5 under a ceiling of 4
            // it is 3.5, too low to pass.
            float air = MathF.Min(other.Ceiling, floor.Ceiling) - MathF.Max(other.Height, floor.Height);
            if (MathF.Abs(other.Height - floor.Height) <= Step && air >= WalkerHeight) return i;
        }
        return None;
    }

    /// Walls and ledges keep one cell free: a walker is wider than that.
    void KeepFromEdges()
    {
        isEdge = new bool[floors.Count];
        // The second test looks round the corner: right then ahead, ahead then left, and so on. So
        // the four sides cover the four diagonal cells too.
        for (int i = 0; i < floors.Count; i++)
            for (int side = 0; side < 4; side++)
                isEdge[i] |= floors[i][side] is var beside && (beside == None || floors[beside][(side + 1) % 4] == None);

        // Links are cut only after every edge is known. Cut earlier, they would look like new
        // edges, and these would spread inwards.
        foreach (ref var floor in CollectionsMarshal.AsSpan(floors))
            (floor.Right, floor.Ahead, floor.Left, floor.Back) = (Kept(floor.Right), Kept(floor.Ahead), Kept(floor.Left), Kept(floor.Back));

        int Kept(int floor) => floor == None || isEdge[floor] ? None : floor;
    }

    // ---- Fields

    /// Each free cell grows into the widest row and then the deepest rectangle that it can.
    void MakeFields()
    {
        var floors = CollectionsMarshal.AsSpan(this.floors);
        List<int> row = [], next = [], all = [];
        for (int i = 0; i < floors.Length; i++)
        {
            if (!IsFree(i)) continue;
            row.Clear();
            all.Clear();
            for (int floor = i; IsFree(floor) && row.Count < LargestField; floor = floors[floor].Right) row.Add(floor);
            do
            {
                all.AddRange(row);
                next.Clear();
                foreach (int floor in row)
                {
                    int ahead = floors[floor].Ahead;
                    // The cell ahead must also be linked to the one before it, or the row would
                    // have a gap or a break in height.
                    if (!IsFree(ahead) || next.Count > 0 && floors[next[^1]].Right != ahead) break;
                    next.Add(ahead);
                }
                (row, next) = (next, row);
            }
            while (row.Count == next.Count && all.Count < LargestField * row.Count);

            foreach (int floor in all) floors[floor].Field = members.Count;
            // After the swap, next holds the last row that was added, so its count is the width;
            // the shorter or surplus row is dropped.
            members.Add(([.. all], next.Count));
        }
    }

    bool IsFree(int floor) => floor != None && !isEdge[floor] && floors[floor].Field == None;

    /// Neighbouring cells along a side that lead to the same field make a gate.
    void MakeGates(int field)
    {
        int first = gates.Count;
        for (int side = 0; side < 4; side++)
        {
            int[] border = Border(field, side);
            // A run ends where the field beside changes, so one side can have several gates, and a
            // field can be reached through more than one.
            for (int from = 0, to; from < border.Length; from = to)
            {
                int other = FieldBeside(border[from], side);
                for (to = from + 1; to < border.Length && FieldBeside(border[to], side) == other;) to++;
                if (other == None) continue;
                Vector3 a = Edge(border[from], side), b = Edge(border[to - 1], side);
                // A border runs towards greater X or Z. Going right (+X), the lower Z is on the
                // left hand; going ahead (+Z), it is the greater X, so the ends swap.
                gates.Add(side is 0 or 3 ? new(other, a, b) : new(other, b, a));
            }
        }
        // Fields are added in the order of members, so both share their index, and the gates of
        // one field lie together.
        fields.Add(new(first, gates.Count - first, members[field].Floors.Length));
    }

    int[] Border(int field, int side)
    {
        var (all, width) = members[field];
        int depth = all.Length / width;
        return side switch
        {
            0 => Pick(depth, i => i * width + width - 1),
            1 => Pick(width, i => (depth - 1) * width + i),
            2 => Pick(depth, i => i * width),
            _ => Pick(width, i => i),
        };

        int[] Pick(int count, Func<int, int> index) => [.. Enumerable.Range(0, count).Select(i => all[index(i)])];
    }

    int FieldBeside(int floor, int side) => floors[floor][side] is var beside && beside == None ? None : floors[beside].Field;

    /// <summary>
    /// The middle of the cell's side, not its corner: a gate of four cells is 1.5 wide, and one of
    /// a single cell is a point.
    /// </summary>
    Vector3 Edge(int floor, int side) => Place(floor) + new Vector3(SideX[side], 0, SideZ[side]) * (Cell / 2);

    // ---- Ledges

    /// Where one may jump down, and up again if it isn't high: an edge with free air and lower ground before it. One for every few units is enough.
    List<Crossing> FindLeaps()
    {
        var leaps = new List<Crossing>();
        var taken = new HashSet<(int, int, int, int)>();
        for (int i = 0; i < floors.Count; i++)
        {
            if (floors[i].Field == None) continue;
            for (int side = 0; side < 4; side++)
            {
                // A cell in a field had all four neighbours at first, so a missing link means that
                // an edge cell lies there.
                if (floors[i][side] != None || Below(floors[i], side) is not { } ground) continue;
                var (above, below) = (Place(i), Place(ground));
                var from = above / LeapSpacing;
                // One leap is kept for each side in a block of LeapSpacing. Below is asked first,
                // so an edge without ground to land on doesn't use up the block.
                if (!taken.Add(((int)from.X, (int)from.Y, (int)from.Z, side))) continue;
                leaps.Add(new(above, below, CrossingKind.Jump));
                if (above.Y - below.Y <= HighestJump) leaps.Add(new(below, above, CrossingKind.Jump));
            }
        }
        return leaps;
    }

    int? Below(in Floor ledge, int side)
    {
        for (int far = 1; far <= LongestLeap; far++)
        {
            int x = ledge.X + SideX[side] * far, z = ledge.Z + SideZ[side] * far;
            if (x < 0 || z < 0 || x >= columns.Width || z >= columns.Depth) return null;

            int column = z * columns.Width + x, ground = None;
            // Floors lie in rising order, so the last one that passes is the highest not above the
            // ledge by more than Step.
            for (int i = firstFloors[column]; i < firstFloors[column + 1] && floors[i].Height <= ledge.Height + Step; i++) ground = i;
            // The way must be open at the height of the ledge: from a ledge at 5, a ceiling under
            // 8.6 ends the search.
            if (ground == None || floors[ground].Ceiling < ledge.Height + WalkerHeight) return null;

            float deep = ledge.Height - floors[ground].Height;
            if (deep > DeepestDrop) return null;
            // Ground within Step is still the ledge, and ground without a field is too near an
            // edge to land on; both let the search go one cell further.
            if (deep > Step && floors[ground].Field != None) return ground;
        }
        return null;
    }

    /// <summary>
    /// Must agree with WalkableSurface.Place, or gates and leaps would no longer lie on the cells
    /// they belong to.
    /// </summary>
    Vector3 Place(int floor) => new(area.Min.X + (floors[floor].X + 0.5f) * Cell, floors[floor].Height, area.Min.Z + (floors[floor].Z + 0.5f) * Cell);
}
