namespace Ferrowind;

/// How fast a weapon shoots and loads, as its kind plays its clips; and what the shop tells of it, which follows from that.
public sealed class WeaponPace(WeaponPlan plan)
{
    /// Full bars of the shop.
    public const float FullPower = 8, FullFireRate = 150, FullReloadSpeed = 1.7f;

    /// Of clips that last as long as they last, whatever comes after them.
    public const decimal PlainSpeed = 1.1m;

    const decimal HealthPerDamage = 0.1m, Health = 200;

    /// Their clip for a shot lasts as long as it lasts.
    static readonly string[] ownSpeed = [nameof(shotgun), nameof(blaster), nameof(sniper), nameof(knife), nameof(baseballbat)];

    /// They hold one round, so that loading is part of each shot.
    static readonly string[] loadedByShot = [nameof(RPG), nameof(bow), nameof(crossbow)];

    public bool IsGun => plan.fireInterval > 0 && plan.weaponType is nameof(WeaponType.Range) or nameof(WeaponType.Melee);
    public bool HasOwnSpeed => ownSpeed.Contains(plan.kind);
    public bool IsLoadedByShot => loadedByShot.Contains(plan.kind);

    decimal Interval => (decimal)plan.fireInterval;
    decimal FireClip => Clip("fireAnim") + Clip("fireAnim1") + Clip("fireAnimsA");

    /// That brings the clip for a shot to an end before the next one.
    decimal FireSpeed => !IsGun || HasOwnSpeed || IsLoadedByShot ? PlainSpeed : Math.Ceiling(1000 * FireClip / Interval) / 1000;

    public decimal SecondsToLoad(int rounds) => plan.kind switch
    {
        nameof(shotgun) => Clip("toreloadAnim") + rounds * Clip("reloadonceAnim") / 3 + Clip("reloadlastAnim"),
        nameof(revolver) => Clip("toreloadAnim") + rounds * Clip("reloadB1Anim") / 2 + Clip("reloadlastAnim"),
        nameof(Thumper) => Clip("reloadAnim") / 5,
        nameof(crossbow) => Clip("reloadAnim") / 2.5m,
        nameof(sniper) => Clip("reloadAnim") + Clip("ejectshellAnim"),
        _ => Clip("reloadAnim"),
    };

    /// The same level with all that follows from its weapon.
    public WeaponUpgradeParameters Complete(WeaponUpgradeParameters level)
    {
        level.fireAnimSpeed = (float)FireSpeed;
        if (!IsGun || level.damage <= 0) return level;
        decimal secondsToKill = (Health / ((decimal)level.damage * HealthPerDamage) - 0.5m) * Interval, toLoad = SecondsToLoad(level.clipsize);
        decimal power = Math.Clamp((2.6m - secondsToKill) / 2.2m, 0.06m, 1);
        level.range = raycastfire.ExtraRange + plan.range;
        level.killTime = (float)Math.Round((decimal)FullPower * (1 - power), 2);
        level.fireRate = Math.Min(FullFireRate, (float)Math.Round(10 / Interval));
        level.reloadSpeed = toLoad == 0 ? 0 : Math.Min(FullReloadSpeed, (float)Math.Round(2.6m / toLoad, 2));
        return level;
    }

    decimal Clip(string name) => plan.clips.GetValueOrDefault(name);
}
