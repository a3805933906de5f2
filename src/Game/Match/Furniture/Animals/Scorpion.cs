using static Ferrowind.Animals;

namespace Ferrowind;

/// What a scorpion is made of, how it runs and how it strikes.
static class Scorpion
{
    public const string Template = "furniture/scorpion";

    const string Name = "scorpion";
    const float Strength = 60, Walk = 1.5f, Run = 5, Sight = 9, AttackReach = 2.2f, Roam = 4, SecondsBetweenWalks = 5;
    const float StepSeconds = 0.3f, Stride = 16, StrikeSeconds = 0.7f, Sting = 0.4f, Bend = 75, Pinch = 18, SecondsToStrike = 0.1f;

    static readonly Stature stature = new(0.6f, 1.25f, 5);

    public static void Register(AssetStore assets)
    {
        RegisterFallen(assets, Name, stature);
        assets.Register(Template, () => Build<creeper>(Name, stature, Moves(), beast =>
        {
            (beast.hitpoints, beast.walkspeed, beast.runspeed, beast.attackdistance) = (Strength, Walk, Run, AttackReach);
            (beast.viewdistance, beast.viewangle, beast.wanderRadius, beast.wanderTimer) = (Sight, 120, Roam, SecondsBetweenWalks);
        }));
    }

    static AnimatorController Moves()
    {
        var stand = new Clip("idle", 2) { Loops = true }.Move("tail", rotation: part => Turned(pitch: 4 * Wave(part)));
        var run = new Clip("run", StepSeconds) { Loops = true }.Move("tail", rotation: part => Turned(pitch: 3 * Wave(part)));
        foreach (var (side, sign) in new[] { ("left", 1), ("right", -1) })
        {
            stand.Move("claw" + side, rotation: part => Turned(yaw: sign * 5 * Wave(part)));
            for (int pair = 0; pair < 2; pair++)
            {
                float ahead = sign * (pair == 0 ? Stride : -Stride);
                run.Move($"legs{side}{pair}", rotation: part => Turned(yaw: ahead * Wave(part)));
            }
        }
        var strike = new Clip("strike", StrikeSeconds) { Loops = true, Events = [new(Sting * StrikeSeconds, nameof(creeper.Attack))] }
            .Move("tail", rotation: part => Turned(pitch: Bend * MathF.Max(0, Wave(part / Sting / 4))))
            .Move("clawleft", rotation: part => Turned(yaw: Pinch * Wave(part)))
            .Move("clawright", rotation: part => Turned(yaw: -Pinch * Wave(part)));
        var (moves, body, stands) = StandAndWalk(stand, run);
        moves.AddParameter("attack", ParameterKind.Bool);
        var strikes = body.AddState(strike.Name, strike);
        stands.To(strikes).When("attack").Over(SecondsToStrike);
        strikes.To(stands).Unless("attack").Over(SecondsToStrike);
        return moves;
    }
}
