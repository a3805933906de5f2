using System.Net;

namespace Ferrowind.Crowd;

/// Those who want to spoil the game, on a thread of their own.
sealed class VandalGroup
{
    const int BetweenSteps = 20;

    readonly VandalGamer[] gamers;
    readonly CancellationToken end;
    readonly Thread thread;

    public VandalGroup(int count, IPEndPoint server, CancellationToken end)
    {
        this.end = end;
        gamers = [.. Enumerable.Range(1, count).Select(seed => new VandalGamer(seed, server))];
        thread = new(Run);
        thread.Start();
    }

    /// Returns how many messages and datagrams they sent.
    public long Join()
    {
        thread.Join();
        return gamers.Sum(gamer => gamer.Sent);
    }

    void Run()
    {
        while (!end.WaitHandle.WaitOne(BetweenSteps))
            foreach (var gamer in gamers) gamer.Step(BetweenSteps);
        foreach (var gamer in gamers) gamer.Stop();
    }
}
