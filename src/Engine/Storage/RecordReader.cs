using System.Collections;

namespace Ferrowind.Engine.Storage;

/// Reads values in the order in which a RecordWriter wrote them. Anything unexpected is an InvalidDataException.
public sealed class RecordReader
{
    /// Its records end with their last value; all later ones begin with their length.
    internal const int FirstVersion = 1;

    readonly IReadOnlyDictionary<Type, IRecordFormat> formats;
    readonly LaterValues later;
    readonly BinaryReader from;

    internal RecordReader(BinaryReader from, IReadOnlyDictionary<Type, IRecordFormat> formats, LaterValues? later = null) =>
        (this.from, this.formats, this.later) = (from, formats, later ?? new());

    /// The format's version when the record was written that is being read.
    public int Version { get; private set; }

    public T Read<T>() => (T)ReadAny(typeof(T))!;

    object? ReadAny(Type type)
    {
        var kind = (Kind)from.ReadByte();
        if (kind == Kind.Nothing && !type.IsValueType) return null;
        if (kind != KindOf(type)) throw new InvalidDataException($"{kind} instead of {type}");
        return kind switch
        {
            Kind.Bool => from.ReadBoolean(),
            Kind.Int when type.IsEnum => Enum.ToObject(type, from.ReadInt32()),
            Kind.Int => from.ReadInt32(),
            Kind.Byte => from.ReadByte(),
            Kind.Float => from.ReadSingle(),
            Kind.Text => from.ReadString(),
            Kind.Date => DateTime.FromBinary(from.ReadInt64()),
            Kind.Vector => new Vector3(from.ReadSingle(), from.ReadSingle(), from.ReadSingle()),
            Kind.List => ReadList(type),
            Kind.Map => ReadMap(type),
            _ => ReadRecord(type),
        };
    }

    Kind KindOf(Type type)
    {
        if (formats.ContainsKey(type)) return Kind.Record;
        if (type.IsEnum || type == typeof(int)) return Kind.Int;
        if (type == typeof(bool)) return Kind.Bool;
        if (type == typeof(byte)) return Kind.Byte;
        if (type == typeof(float)) return Kind.Float;
        if (type == typeof(string)) return Kind.Text;
        if (type == typeof(DateTime)) return Kind.Date;
        if (type == typeof(Vector3)) return Kind.Vector;
        if (type.IsAssignableTo(typeof(IDictionary))) return Kind.Map;
        if (type.IsAssignableTo(typeof(IList))) return Kind.List;
        throw new NotSupportedException($"No record format is registered for {type}");
    }

    object? ReadRecord(Type type)
    {
        if (from.ReadString() != type.Name) throw new InvalidDataException($"Another record instead of {type}");
        int outer = Version;
        Version = from.ReadInt32();
        long end = Version > FirstVersion ? from.ReadInt32() + from.BaseStream.Position : 0;
        var record = formats[type].Read(this);
        if (from.BaseStream.Position < end) later.Keep(record!, Version, from.ReadBytes((int)(end - from.BaseStream.Position)));
        Version = outer;
        return record;
    }

    IList ReadList(Type type)
    {
        var list = (IList)Activator.CreateInstance(type)!;
        for (int left = from.ReadInt32(); left > 0; left--) list.Add(ReadAny(type.GetGenericArguments()[0]));
        return list;
    }

    IDictionary ReadMap(Type type)
    {
        var map = (IDictionary)Activator.CreateInstance(type)!;
        var types = type.GetGenericArguments();
        for (int left = from.ReadInt32(); left > 0; left--) map[ReadAny(types[0])!] = ReadAny(types[1]);
        return map;
    }
}
