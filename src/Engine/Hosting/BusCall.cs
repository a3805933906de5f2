using System.Text;

namespace Ferrowind.Engine.Hosting;

/// Asks a program on the desktop's bus for something, if it runs, and wants no answer. Its operations are grouped under the program's own name;
/// they take texts and whole numbers.
internal sealed record BusCall(string Program, string Path, string Name, params object[] Values)
{
    const byte LittleEndian = (byte)'l', Call = 1, NoAnswerNoStart = 3, Version = 1;
    const int Number = 4, Whole = 8;

    public byte[] ToBytes(uint number)
    {
        List<byte> about = [], values = [], call = [LittleEndian, Call, NoAnswerNoStart, Version];
        Tell(about, 1, 'o', Path);
        Tell(about, 6, 's', Program);
        Tell(about, 2, 's', Program);
        Tell(about, 3, 's', Name);
        Tell(about, 8, 'g', string.Concat(Values.Select(value => value is string ? 's' : 'u')));
        foreach (object value in Values)
            if (value is string text) Add(values, text);
            else Add(values, (uint)value);
        Add(call, (uint)values.Count);
        Add(call, number);
        Add(call, (uint)about.Count);
        call.AddRange(about);
        Fill(call, Whole);
        return [.. call, .. values];
    }

    /// Each begins at a full eight bytes and says what kind of text follows.
    static void Tell(List<byte> about, byte what, char kind, string text)
    {
        Fill(about, Whole);
        about.AddRange([what, 1, (byte)kind, 0]);
        if (kind != 'g') Add(about, text);
        else about.AddRange([(byte)text.Length, .. Encoding.ASCII.GetBytes(text), 0]);
    }

    static void Add(List<byte> bytes, uint number)
    {
        Fill(bytes, Number);
        bytes.AddRange(BitConverter.GetBytes(number));
    }

    static void Add(List<byte> bytes, string text)
    {
        byte[] letters = Encoding.UTF8.GetBytes(text);
        Add(bytes, (uint)letters.Length);
        bytes.AddRange([.. letters, 0]);
    }

    static void Fill(List<byte> bytes, int step)
    {
        while (bytes.Count % step != 0) bytes.Add(0);
    }
}
