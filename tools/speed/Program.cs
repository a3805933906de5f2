using Ferrowind.Speed;
using Ferrowind.Tests.Benchmarks;

await Console.Out.WriteLineAsync(BusyArena.Measure());
foreach (string arena in args.DefaultIfEmpty("RuinMaze")) await Console.Out.WriteLineAsync(WholeRound.Measure(arena));
