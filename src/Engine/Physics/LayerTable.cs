namespace Ferrowind.Engine.Physics;

/// The 32 layers of a world: their names, and which of them touch each other.
public sealed class LayerTable
{
    public const int Count = 32;

    readonly string[] names = new string[Count];
    readonly int[] meeting = new int[Count];

    public LayerTable()
    {
        Array.Fill(names, "");
        Array.Fill(meeting, -1);
    }

    public void Define(int number, string name) => names[number] = name;

    /// -1 for an unknown name.
    public int Number(string name) => name.Length == 0 ? -1 : Array.IndexOf(names, name);

    public string Name(int number) => number is >= 0 and < Count ? names[number] : "";

    /// The layers of these names as bits; unknown names add nothing.
    public int Mask(params string[] names)
    {
        int mask = 0;
        foreach (string name in names)
            if (Number(name) is >= 0 and var number) mask |= 1 << number;
        return mask;
    }

    /// Everything meets everything until told otherwise.
    public void Meet(int a, int b, bool meet)
    {
        if (meet)
        {
            meeting[a] |= 1 << b;
            meeting[b] |= 1 << a;
        }
        else
        {
            meeting[a] &= ~(1 << b);
            meeting[b] &= ~(1 << a);
        }
    }

    /// The layers that meet this one, as a mask.
    internal int MaskMeeting(int layer) => meeting[layer];

    internal bool Meets(int a, int b) => (meeting[a] >> b & 1) != 0;
}
