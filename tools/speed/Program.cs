using Ferrowind.Tests.Benchmarks;

await Console.Out.WriteLineAsync(BusyArena.Measure());
