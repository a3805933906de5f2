namespace Ferrowind;

sealed class ObservableIntListSaveType : RecordFormat<ObservableIntList>
{
    public override void Write(RecordWriter to, ObservableIntList list) => to.Write(list.customList);
    public override ObservableIntList Read(RecordReader from) => new() { customList = from.Read<List<int>>() };
}
