namespace Ferrowind;

sealed class DictionaryAlternativeIntSaveType : RecordFormat<DictionaryAlternativeInt>
{
    public override void Write(RecordWriter to, DictionaryAlternativeInt entry)
    {
        to.Write(entry.key);
        to.Write(entry.value);
    }

    public override DictionaryAlternativeInt Read(RecordReader from) => new() { key = from.Read<int>(), value = from.Read<int>() };
}
