namespace Ferrowind;

/// What the human at this computer sees of his own deeds and pains. Only he keeps one.
public sealed class PlayerUiManager : Component
{
    public DamageHUD damageHud = null!;
    public KillRewardShower killRewardShower = null!;
    public ReloadingIndicatorUI reloadIndicatorUi = null!;
    public GunClipIndicator gunClipIndicator = null!;
    public Canvas ladderIcon = null!;

    /// The kinds that have a ring while they reload, and a dial for their clip.
    public List<WeaponType> allowedWeaponTypes = [WeaponType.Range];

    WeaponType weaponType;

    public void OnLocalPlayerDied() => reloadIndicatorUi.OnLocalPlayerDied();
    public void YouKilledEnemy(bool isHeadShot) => killRewardShower.ShowKillReward(isHeadShot);
    public void DamageTaken(DamageParameters damageParameters) => damageHud.DamageTaken(damageParameters);
    public void EnableLadderIcon(bool isEnable) => ladderIcon.Enabled = isEnable;

    public void StartReloading(float reloadTime)
    {
        if (allowedWeaponTypes.Contains(weaponType)) reloadIndicatorUi.StartReloading(reloadTime);
        gunClipIndicator.ReloadEvent();
        EnableGunClipIndicator(false);
    }

    public void OnWeaponChanged(int clipsize, int currentAmmo, WeaponType type)
    {
        weaponType = type;
        if (allowedWeaponTypes.Contains(type) && clipsize > 0) gunClipIndicator.OnWeaponChanged(clipsize, currentAmmo);
        else EnableGunClipIndicator(false);
    }

    public void FireEvent()
    {
        EnableGunClipIndicator(true);
        gunClipIndicator.FireEvent();
    }

    public void EnableGunClipIndicator(bool isEnable) => gunClipIndicator.EnableGunClip(isEnable && allowedWeaponTypes.Contains(weaponType));
}
