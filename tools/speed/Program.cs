using Ferrowind.Engine.Hosting;
using Ferrowind.Speed;
using Ferrowind.Tests.Benchmarks;

// fight ARENA [OPTIONS OF THE GAME]: how long frames take in a fight, in the window. Else: what a match costs without one.
if (args is ["fight", var place, .. var options])
{
    string folder = Directory.CreateTempSubdirectory("fight").FullName, script = Path.Combine(folder, "script");
    File.WriteAllText(script, "");
    try
    {
        return GameWindow.Run("Fight", world => Fighter.Register(world, place),
            ["--scene", Fighter.SceneName, "--data", folder, "--play", script, "--frames", "1800", "--seed", "7", .. options]);
    }
    finally { Directory.Delete(folder, recursive: true); }
}
await Console.Out.WriteLineAsync(BusyArena.Measure());
foreach (string arena in args.DefaultIfEmpty("RuinMaze")) await Console.Out.WriteLineAsync(WholeRound.Measure(arena));
return 0;
