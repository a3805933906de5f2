/*
 * Counts scripted bots of the given teams that are strictly nearer than the radius.
 */
namespace Ferrowind;

public sealed partial class BotController
{
    public int CountBots(int[] teams, Vector3 near, float radius) => targets.Count(bot =>
        bot.Script.myAIBaseScript != null && teams.Contains(bot.TeamId) && FastImplementations.Distance(bot.Transform.Position, near) < radius);
}
