namespace Ferrowind.Tests;

public sealed class DispatcherTests
{
    [Fact]
    public async Task Work_from_other_threads_waits_for_the_next_frame_in_order()
    {
        int home = Environment.CurrentManagedThreadId;
        var log = new Log();
        var dispatcher = new Dispatcher(log, () => Environment.CurrentManagedThreadId == home);
        var done = new List<int>();
        var errors = new List<LogEntry>();
        log.Written += errors.Add;

        dispatcher.Run(() => done.Add(0));
        Assert.Equal([0], done);

        var worker = new Thread(() =>
        {
            dispatcher.Run(() => done.Add(1));
            dispatcher.Run(() => throw new InvalidOperationException());
            dispatcher.Run(() => done.Add(2));
        });
        worker.Start();
        worker.Join();
        Assert.Equal([0], done);
        dispatcher.RunQueued();
        dispatcher.RunQueued();
        Assert.Equal([0, 1, 2], done);
        Assert.Single(errors);

        ((IDisposable)dispatcher).Dispose();
        await Task.Run(() => dispatcher.Run(() => done.Add(3)));
        dispatcher.Run(() => done.Add(4));
        dispatcher.RunQueued();
        Assert.Equal([0, 1, 2], done);
    }
}
