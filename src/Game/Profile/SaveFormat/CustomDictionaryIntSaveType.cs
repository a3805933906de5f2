namespace Ferrowind;

sealed class CustomDictionaryIntSaveType<T> : RecordFormat<T> where T : CustomDictionaryInt, new()
{
    public override void Write(RecordWriter to, T map) => to.Write(map.customList);
    public override T Read(RecordReader from) => new() { customList = from.Read<List<DictionaryAlternativeInt>>() };
}
