using System.Diagnostics;
using Ferrowind.Engine.Hosting;
using Ferrowind.Tools;

switch (args)
{
    case ["pictures", var scene, var views, .. var options]:
        return GameWindow.Run("Pictures", world => Photographer.Register(world, scene, views), ["--scene", Photographer.SceneName, .. options]);
    case ["survey", var scene]:
        var load = Stopwatch.StartNew();
        using (var survey = new ArenaSurvey(scene))
        {
            Console.Out.WriteLine($"loaded in {load.ElapsedMilliseconds} ms");
            SightReport.Write(survey, Console.Out);
            var triangles = new TriangleReport(survey);
            Console.Out.WriteLine($"{triangles.Total} triangles");
            foreach (bool isCoarse in new[] { false, true })
            {
                var (drawn, place, yaw) = triangles.Worst(isCoarse);
                Console.Out.WriteLine($"at most {drawn} drawn {(isCoarse ? "without" : "with")} a graphics card, from {SightReport.Metres(place)} towards {yaw:f0}");
            }
        }
        return 0;
    case ["spawns", var scene, var count]:
        using (var survey = new ArenaSurvey(scene)) SpawnFinder.Write(survey, int.Parse(count), Console.Out);
        return 0;
    default:
        Console.Error.WriteLine("""
            pictures SCENE VIEWS    takes the pictures that the file VIEWS lists, one a line: file, place (x y z), direction (pitch yaw), field of view
            survey SCENE            tells who sees whom and how much is drawn
            spawns SCENE COUNT      proposes places to appear at
            """);
        return 1;
}
