using System.Collections;

namespace Ferrowind.Engine.Storage;

/// Writes values one after the other: plain ones, lists, maps and registered records.
public sealed class RecordWriter
{
    readonly IReadOnlyDictionary<Type, IRecordFormat> formats;
    readonly LaterValues later;
    readonly BinaryWriter to;

    internal RecordWriter(BinaryWriter to, IReadOnlyDictionary<Type, IRecordFormat> formats, LaterValues? later = null) =>
        (this.to, this.formats, this.later) = (to, formats, later ?? new());

    public void Write<T>(T value) => WriteAny(value);

    void WriteAny(object? value)
    {
        switch (value)
        {
            case null: Begin(Kind.Nothing); break;
            case bool flag: Begin(Kind.Bool).Write(flag); break;
            case int number: Begin(Kind.Int).Write(number); break;
            case byte number: Begin(Kind.Byte).Write(number); break;
            case float number: Begin(Kind.Float).Write(number); break;
            case string text: Begin(Kind.Text).Write(text); break;
            case DateTime date: Begin(Kind.Date).Write(date.ToBinary()); break;
            case Enum choice: Begin(Kind.Int).Write(Convert.ToInt32(choice)); break;
            case Vector3 vector: WriteVector(vector); break;
            case var _ when formats.TryGetValue(value.GetType(), out var format): WriteRecord(value, format); break;
            case IDictionary map: WriteMap(map); break;
            case IList list: WriteList(list); break;
            default: throw new NotSupportedException($"No record format is registered for {value.GetType()}");
        }
    }

    BinaryWriter Begin(Kind kind)
    {
        to.Write((byte)kind);
        return to;
    }

    void WriteVector(Vector3 vector)
    {
        Begin(Kind.Vector).Write(vector.X);
        to.Write(vector.Y);
        to.Write(vector.Z);
    }

    void WriteRecord(object record, IRecordFormat format)
    {
        var unknown = later.Of(record);
        int version = unknown?.Version ?? format.Version;
        Begin(Kind.Record).Write(record.GetType().Name);
        to.Write(version);
        long begin = to.BaseStream.Position;
        if (version > RecordReader.FirstVersion) to.Write(0);
        format.Write(this, record);
        to.Write(unknown?.Values ?? []);
        if (version > RecordReader.FirstVersion) WriteLength(begin);
    }

    /// So that earlier versions of the game know where the record ends.
    void WriteLength(long begin)
    {
        long end = to.BaseStream.Position;
        to.BaseStream.Position = begin;
        to.Write((int)(end - begin) - sizeof(int));
        to.BaseStream.Position = end;
    }

    void WriteList(IList list)
    {
        Begin(Kind.List).Write(list.Count);
        foreach (var item in list) WriteAny(item);
    }

    void WriteMap(IDictionary map)
    {
        Begin(Kind.Map).Write(map.Count);
        foreach (DictionaryEntry entry in map)
        {
            WriteAny(entry.Key);
            WriteAny(entry.Value);
        }
    }
}
