/*
 * Sets up a match, has a Gamer with the wanted skill or a stroller play it, and returns what the
 * Scribe counted.
 */
namespace Ferrowind.Fights;

/// Plays a round from its beginning to its end.
static class Round
{
    const int Minutes = 5;
    const float Longest = Minutes * 60 + 30, Piece = 1;

    public static Tally Play(RoundPlan plan)
    {
        using var match = new BotMatch(plan.Arena, plan.Group.Mode, Minutes, plan.Seed);
        match.Begin();
        if (Skill.Kinds[plan.Group.Player] is { } skill) match.World.Ask(() => MatchRun.Me.Object.Add<Gamer>(gamer => gamer.skill = skill));
        else match.LetPlayerStroll();
        var scribe = match.World.Ask(() => new SceneObject("Scribe").Add<Scribe>());
        // Checks for the end after each second of play; after 330 s without one it throws, so no
        // unfinished Tally gets into the tables.
        for (float played = 0; played < Longest && !scribe.IsOver; played += Piece) match.Play(Piece);
        if (!scribe.IsOver) throw new InvalidOperationException($"This round doesn't end: {plan}");
        return scribe.Tally;
    }
}
