namespace Ferrowind;

public sealed partial class TimerConnection
{
    public void LockItems(List<int> ids)
    {
        foreach (int id in ids) LockItem(id);
    }
}
