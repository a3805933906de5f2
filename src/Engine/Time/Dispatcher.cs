namespace Ferrowind.Engine;

/// Brings work from other threads to the world's own.
public sealed class Dispatcher : IDisposable
{
    readonly Log log;
    readonly Func<bool> onOwnThread;
    readonly Lock queueLock = new();
    List<Action> queued = [], running = [];
    bool closed;

    internal Dispatcher(Log log, Func<bool> onOwnThread)
    {
        this.log = log;
        this.onOwnThread = onOwnThread;
    }

    /// On the world's thread the action runs inside this call, from any other at the start of the next frame.
    public void Run(Action action)
    {
        bool runsNow = onOwnThread();
        lock (queueLock)
        {
            if (closed) return;
            if (!runsNow) queued.Add(action);
        }
        if (runsNow) action();
    }

    internal void RunQueued()
    {
        lock (queueLock) (queued, running) = (running, queued);
        foreach (var action in running) log.Raise(action);
        running.Clear();
    }

    /// The world has ended: whatever comes from now on is dropped.
    void IDisposable.Dispose()
    {
        lock (queueLock)
        {
            closed = true;
            queued.Clear();
        }
    }
}
