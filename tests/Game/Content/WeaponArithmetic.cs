namespace Ferrowind.Tests.Content;

/// How fast a weapon shoots, loads and kills in first person, as its kind plays its clips.
static class WeaponArithmetic
{
    public const int Human = 200, Bot = 80;
    const double HealthPerDamage = 0.1, ReachOfRays = 200, FullPowerBar = 8, FullRateBar = 150, FullReloadBar = 1.7;

    /// First-person fire clips that ignore the speed of their upgrade.
    static readonly string[] OwnSpeed = ["shotgun", "blaster", "sniper", "knife", "baseballbat"];
    /// They hold one round, so that loading is part of each shot.
    static readonly string[] LoadedByShot = ["RPG", "bow", "crossbow"];
    static readonly string[] Guns = [.. OwnSpeed, .. LoadedByShot, "genericShooter", "machinegun", "minigun", "Thumper", "revolver", "akimboShooter", "shield"];

    public static bool IsGun(Row w) => Guns.Contains(w["kind"].Text);
    public static bool IsLoadedByShot(Row w) => LoadedByShot.Contains(w["kind"].Text);
    public static bool HasOwnSpeed(Row w) => OwnSpeed.Contains(w["kind"].Text);
    public static double Reach(Row w) => ReachOfRays + w["range"].Number;

    /// As bought, then each upgrade.
    public static Row[] Steps(Row w) => [w["defaultParameters"], .. w["weaponUpgradeParameters"].List];

    public static int Hits(double health, Row step) => step["damage"].Number is var d and > 0 ? (int)Math.Ceiling(health / (d * HealthPerDamage) - 1e-9) : 0;

    /// Seconds from the first hit to the death when every shot hits, reloads included.
    public static double KillTime(Row w, Row step, double health)
    {
        int hits = Hits(health, step), clip = step["clipsize"].Int;
        int reloads = IsLoadedByShot(w) || clip == 0 ? 0 : (hits - 1) / clip;
        return (hits - 1) * w["fireInterval"].Number + reloads * ReloadTime(w, clip);
    }

    /// Seconds from shot to shot.
    public static double Interval(Row w, double speed)
    {
        var clips = w["clips"];
        double fire = FireClip(w) / (HasOwnSpeed(w) ? 1 : speed);
        return IsLoadedByShot(w) ? fire + ReloadTime(w, 1) + clips["aimAnim"].Number : fire + clips["pumpAnim"].Number + clips["ejectshellAnim"].Number / 2;
    }

    /// The shop's bars: honest pictures of what the weapon does in a match.
    public static (string Name, double Value)[] Bars(Row w, Row step)
    {
        if (!IsGun(w)) return [("range", 0), ("fireRate", 0), ("reloadSpeed", 0), ("killTime", 0)];
        double interval = w["fireInterval"].Number, load = ReloadTime(w, step["clipsize"].Int);
        double seconds = (Human / (step["damage"].Number * HealthPerDamage) - 0.5) * interval;
        double power = Math.Min(1, Math.Max(0.06, (2.6 - seconds) / 2.2));
        return
        [
            ("range", Reach(w)),
            ("fireRate", Math.Min(FullRateBar, Math.Round(10 / interval))),
            ("reloadSpeed", load == 0 ? 0 : Math.Min(FullReloadBar, Math.Round(2.6 / load, 2))),
            ("killTime", Math.Round(FullPowerBar * (1 - power), 2)),
        ];
    }

    static double FireClip(Row w) => new[] { "fireAnim", "fireAnim1", "fireAnimsA" }.Select(c => w["clips"][c].Number).First(s => s > 0);

    static double ReloadTime(Row w, int rounds)
    {
        var clips = w["clips"];
        return w["kind"].Text switch
        {
            "shotgun" => clips["toreloadAnim"].Number + rounds * clips["reloadonceAnim"].Number / 3 + clips["reloadlastAnim"].Number,
            "revolver" => clips["toreloadAnim"].Number + rounds * clips["reloadB1Anim"].Number / 2 + clips["reloadlastAnim"].Number,
            "Thumper" => clips["reloadAnim"].Number / 5,
            "crossbow" => clips["reloadAnim"].Number / 2.5,
            "sniper" => clips["reloadAnim"].Number + clips["ejectshellAnim"].Number,
            _ => clips["reloadAnim"].Number,
        };
    }
}
