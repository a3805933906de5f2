using System.Text.Json;

namespace Ferrowind.Tests.Content;

/// How fast a weapon shoots and kills in first person.
static class WeaponArithmetic
{
    public const int Human = 200, Bot = 80;
    const double HealthPerDamage = 0.1, ReachOfRays = 200;

    static readonly JsonSerializerOptions options = new() { IncludeFields = true };

    public static WeaponPace Pace(Row w) => new(JsonSerializer.Deserialize<WeaponPlan>(w.Text, options)!);
    public static double Reach(Row w) => ReachOfRays + w["range"].Number;

    /// As bought, then each upgrade.
    public static Row[] Steps(Row w) => [w["defaultParameters"], .. w["weaponUpgradeParameters"].List];

    public static int Hits(double health, Row step) => step["damage"].Number is var d and > 0 ? (int)Math.Ceiling(health / (d * HealthPerDamage) - 1e-9) : 0;

    /// Seconds from the first hit to the death when every shot hits, reloads included.
    public static double KillTime(Row w, Row step, double health)
    {
        int hits = Hits(health, step), clip = step["clipsize"].Int;
        int reloads = Pace(w).IsLoadedByShot || clip == 0 ? 0 : (hits - 1) / clip;
        return (hits - 1) * w["fireInterval"].Number + reloads * (double)Pace(w).SecondsToLoad(clip);
    }

    /// Seconds from shot to shot, where the clips alone decide. All others fit their clips to the row's interval.
    public static double? Cycle(Row w)
    {
        var (pace, clips) = (Pace(w), w["clips"]);
        return pace.IsLoadedByShot ? clips["fireAnim"].Number / (double)WeaponPace.PlainSpeed + (double)pace.SecondsToLoad(1) + clips["aimAnim"].Number
            : pace.HasOwnSpeed ? clips["fireAnim"].Number + clips["pumpAnim"].Number + clips["ejectshellAnim"].Number / 2
            : null;
    }
}
