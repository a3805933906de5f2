namespace Ferrowind.Engine.Services;

/// Reminders for later. Nothing displays them here; each leaves the list when its time has come.
public sealed class Notifications
{
    readonly Clock clock;
    readonly List<Notification> pending = [];

    internal Notifications(Clock clock) => this.clock = clock;

    public IReadOnlyList<Notification> Pending
    {
        get
        {
            var now = clock.UtcNow;
            pending.RemoveAll(notification => notification.At <= now);
            return pending;
        }
    }

    /// Takes the place of an earlier one with the same id.
    public void Schedule(int id, TimeSpan delay, string title, string text)
    {
        Cancel(id);
        pending.Add(new(id, clock.UtcNow + delay, title, text));
    }

    public void Cancel(int id) => pending.RemoveAll(notification => notification.Id == id);
    public void CancelAll() => pending.Clear();
}
