/*
 * Reads the wishes, then plays careers one way or rounds in parallel the other. Each group gets
 * its Tally before the loop starts, finished rounds are added to it, and Report prints the tables
 * after the last round.
 */
using Ferrowind.Fights;

bool isCareer = args is [Plan.Career, ..];
if (Plan.Read(isCareer ? args[1..] : args, Console.Error) is not { } plan)
{
    Console.Error.WriteLine("""

        Plays whole rounds without a window, many at once, and tells how the fights go.

            players=LIST   who plays against the bots: middling, novice, stroller (shoots nobody)
            seeds=FROM-TO  a round of each kind for every seed
            arenas=LIST    scenes such as RuinMaze
            modes=LIST     such as DeathMatch
            threads=N      rounds at a time

        With the word career before these it plays through all missions instead, from the first start, and tells what each takes.

        A list has commas. What is left out means middling players, the seeds 1-3, all arenas, all modes and all processors.
        """);
    return 1;
}

if (isCareer)
{
    CareerReport.Play(plan, Console.Out);
    return 0;
}

var tables = plan.Groups.ToDictionary(group => group, _ => new Tally());
Parallel.ForEach(plan.Rounds, new() { MaxDegreeOfParallelism = plan.Threads }, round =>
{
    var played = Round.Play(round);
    var table = tables[round.Group];
    // Rounds of one group can finish on several threads at once, and Add isn't atomic. The
    // dictionary needs no lock, as the loop just reads it.
    lock (table) table.Add(played);
    Console.Error.WriteLine(round);
});
Report.Write(tables, Console.Out);
return 0;
