namespace Ferrowind.Engine.Storage;

interface IRecordFormat
{
    int Version { get; }
    void Write(RecordWriter to, object record);
    object? Read(RecordReader from);
}
