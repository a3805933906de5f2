namespace Ferrowind.Engine.Navigation;

/// Where somebody of a soldier's size can walk: cells on any number of storeys, joined to rectangular fields with gates between them.
/// It never changes, so all worlds of a process share it.
internal sealed class WalkableSurface
{
    public const int None = -1;

    /// A cell of ground, and the neighbours to which one can walk.
    public struct Floor
    {
        public int X, Z, Field;
        public float Height, Ceiling;
        public int Right, Ahead, Left, Back;

        public readonly int this[int side] => side switch { 0 => Right, 1 => Ahead, 2 => Left, _ => Back };
    }

    /// A rectangle of cells on one storey.
    public readonly record struct Field(int FirstGate, int GateCount, int Size);

    /// The way into another field; left and right as seen by who goes through.
    public readonly record struct Gate(int To, Vector3 Left, Vector3 Right);

    public required Vector3 Corner { get; init; }
    public required float Cell { get; init; }
    public required int Width { get; init; }
    public required int Depth { get; init; }
    public required int[] Columns { get; init; } // the first floor of each column, and one more number at the end
    public required Floor[] Floors { get; init; }
    public required Field[] Fields { get; init; }
    public required Gate[] Gates { get; init; }
    public required Crossing[] Leaps { get; init; }

    public Vector3 Place(int floor) =>
        new(Corner.X + (Floors[floor].X + 0.5f) * Cell, Floors[floor].Height, Corner.Z + (Floors[floor].Z + 0.5f) * Cell);

    /// The nearest cell of any field, or of those that are marked. Heights count double, so that one doesn't end on another storey.
    public int Find(Vector3 point, float within, bool[]? fields = null)
    {
        int middleX = (int)MathF.Floor((point.X - Corner.X) / Cell), middleZ = (int)MathF.Floor((point.Z - Corner.Z) / Cell);
        int best = None;
        float least = float.MaxValue;
        for (int ring = 0; ring * Cell <= MathF.Min(within, least); ring++)
        {
            for (int z = -ring; z <= ring; z++)
            {
                int step = Math.Abs(z) == ring ? 1 : 2 * ring; // rows between the first and the last have two cells of the ring
                for (int x = -ring; x <= ring; x += step) Consider(middleX + x, middleZ + z, MathF.Sqrt(x * x + z * z) * Cell);
            }
        }
        return best;

        void Consider(int x, int z, float aside)
        {
            if (x < 0 || z < 0 || x >= Width || z >= Depth || aside > within) return;
            for (int floor = Columns[z * Width + x]; floor < Columns[z * Width + x + 1]; floor++)
            {
                int field = Floors[floor].Field;
                float apart = MathF.Abs(Floors[floor].Height - point.Y);
                if (field == None || fields?[field] == false || apart > within || aside + 2 * apart >= least) continue;
                (least, best) = (aside + 2 * apart, floor);
            }
        }
    }
}
