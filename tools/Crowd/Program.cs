using System.Diagnostics;
using System.Net;
using Ferrowind.Crowd;

const int FirstPort = 47790, DirectoryPort = 47789, BetweenReports = 10_000;

if (Plan.Read(args) is not { } plan)
{
    Console.Error.WriteLine(Plan.Help);
    return 1;
}

string? directory = plan.Servers > 1 ? $"127.0.0.1:{DirectoryPort}" : null;
using var redis = directory == null ? null : Process.Start("redis-server", ["--port", $"{DirectoryPort}", "--save", "", "--loglevel", "warning"]);
var ports = Enumerable.Range(FirstPort, plan.Servers).ToArray();
ServerProcess[] servers = [.. ports.Select(port => new ServerProcess(port, directory))];
try
{
    IPEndPoint[] places = [.. ports.Select(port => new IPEndPoint(IPAddress.Loopback, port))];
    var clock = Stopwatch.StartNew();
    var length = TimeSpan.FromMinutes(plan.Minutes);
    using var end = new CancellationTokenSource(length);
    Group[] groups = [.. Enumerable.Range(0, plan.Rooms * 4).GroupBy(number => number % plan.Threads).Select(group => new Group(group, places, end.Token))];
    var vandals = plan.Vandals == 0 ? null : new VandalGroup(plan.Vandals, places[0], end.Token);
    Knocker[] knockers =
    [
        .. plan.Knocks == 0 ? [] : new[] { new Knocker(plan.Knocks, isMasked: false, places[0], end.Token) },
        .. plan.Masks == 0 ? [] : new[] { new Knocker(plan.Masks, isMasked: true, places[0], end.Token) },
    ];

    var told = new Tally();
    while (!end.Token.WaitHandle.WaitOne(BetweenReports))
    {
        var total = Sum(groups);
        var latest = new Tally();
        latest.Add(total);
        latest.Add(told, -1);
        told = total;
        string load = string.Join("; ", servers.Select(server => server.Describe()));
        Console.Out.WriteLine($"{clock.Elapsed:mm\\:ss} {groups.Sum(group => group.Playing)} play: {latest}; {load}");
        if (plan.Servers > 1 && clock.Elapsed > length / 2 && servers[0].IsAlive) servers[0].Kill();
    }
    foreach (var group in groups) group.Join();
    Console.Out.WriteLine($"In all: {Sum(groups)}");
    if (vandals != null) Console.Out.WriteLine($"Vandals sent {vandals.Join()} messages and datagrams.");
    foreach (var knocker in knockers) Console.Out.WriteLine(knocker.Join());
}
finally
{
    foreach (var server in servers) server.Dispose();
    redis?.Kill();
}
return 0;

static Tally Sum(Group[] groups)
{
    var sum = new Tally();
    foreach (var group in groups) sum.Add(group.Tally);
    return sum;
}
