namespace Ferrowind.Engine.Storage;

/// How a record of the game is saved: its values in a fixed order, which is also that of reading.
public abstract class RecordFormat<T> : IRecordFormat
{
    /// Raise it when values are added; RecordReader.Version then tells older records apart.
    public virtual int Version => 1;

    public abstract void Write(RecordWriter to, T record);
    public abstract T Read(RecordReader from);

    void IRecordFormat.Write(RecordWriter to, object record) => Write(to, (T)record);
    object? IRecordFormat.Read(RecordReader from) => Read(from);
}
