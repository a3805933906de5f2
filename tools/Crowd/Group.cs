using System.Diagnostics;
using System.Net;

namespace Ferrowind.Crowd;

/// Gamers who share a thread.
sealed class Group
{
    const int BetweenSteps = 2;

    readonly List<Gamer> gamers;
    readonly CancellationToken end;
    readonly Thread thread;

    public Group(IEnumerable<int> numbers, IPEndPoint[] servers, CancellationToken end)
    {
        this.end = end;
        gamers = [.. numbers.Select(number => new Gamer(servers, number, connects: number * 5, Tally))];
        thread = new(Run);
        thread.Start();
    }

    public int Playing => gamers.Count(gamer => gamer.Number != 0);

    public Tally Tally { get; } = new();

    public void Join() => thread.Join();

    void Run()
    {
        var clock = Stopwatch.StartNew();
        double last = 0;
        while (!end.WaitHandle.WaitOne(BetweenSteps))
        {
            double time = clock.Elapsed.TotalMilliseconds;
            foreach (var gamer in gamers) gamer.Step(time - last);
            last = time;
        }
        foreach (var gamer in gamers) gamer.Stop();
    }
}
