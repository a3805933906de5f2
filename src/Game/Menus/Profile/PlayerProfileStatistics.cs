namespace Ferrowind;

/// What the player has done so far, and the weapon with which he did most of it.
public sealed class PlayerProfileStatistics : Component
{
    const string Pictures = "GunImage/";

    public Text gamePlayedText = null!, killsText = null!, deathKillsText = null!, victoriesText = null!, missionCompletedText = null!;
    public Text bestWeaponNameText = null!, nobestWeaponText = null!;

    /// What one throws is shown smaller than what one fires.
    public Image bestWeaponImage = null!, explosiveBestWeaponImage = null!;

    protected override void OnEnable()
    {
        var profile = DataManager.Instance.Gamedata;
        gamePlayedText.Value = $"{profile.GamesPlayed}";
        killsText.Value = $"{profile.Kills}";
        deathKillsText.Value = $"{profile.Deaths}";
        victoriesText.Value = $"{profile.Victories}";
        missionCompletedText.Value = $"{profile.CompletedMissions.Count}";
        GetBestWeapon(profile.killCount.FindKeyOfMaxValue());
    }

    void GetBestWeapon(int weapon)
    {
        bool hasOne = weapon != -1, isThrown = WeaponUpgradeDataHolder.Instance.GetCategoryOfWeapon(weapon) == WeaponCategory.Explosive;
        nobestWeaponText.Object.Active = !hasOne;
        explosiveBestWeaponImage.Object.Active = hasOne && isThrown;
        bestWeaponImage.Object.Active = hasOne && !isThrown;
        bestWeaponNameText.Value = hasOne ? WeaponUpgradeDataHolder.Instance.GetWeaponUpgradeDataOf(weapon).name ?? "" : "";
        if (hasOne) (isThrown ? explosiveBestWeaponImage : bestWeaponImage).Load(Pictures + weapon);
    }
}
