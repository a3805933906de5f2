namespace Ferrowind;

/// Tells the rounds of both guns, and changes between them.
public sealed partial class GunStatusShower : Component
{
    const string Masks = "MaskGun/";

    public Text primaryGunAmmoText = null!, secondaryGunAmmoText = null!, pickedText = null!;

    readonly UpdateCurrentGunAmmoTextInUI _ammoCountUpdaterCommand = new();

    /// Not while one is still coming out.
    public bool CanSwitchWeapon { get; private set; } = true;

    public void SetGunAmmoText() => _ammoCountUpdaterCommand.Execute();
    public void SetPrimaryGunAmmoText(string primaryGunAmmoCount) => primaryGunAmmoText.Value = primaryGunAmmoCount;
    public void SetSecondaryGunAmmoText(string secondaryGunAmmoCount) => secondaryGunAmmoText.Value = secondaryGunAmmoCount;

    /// For a moment, above both guns.
    public void ShowPicked(int rounds)
    {
        pickedText.Object.Active = false;
        pickedText.Value = $"+{World.Texts.Count(rounds, "UiPickedRounds")}";
        pickedText.Object.Active = true;
    }

    public void ChangeGunOption(int weaponId) => WeaponSetManager.Instance.WeaponChangeRequest(weaponId);

    public void GunStatusClicked()
    {
        if (CanSwitchWeapon) WeaponSetManager.Instance.SwitchWeaponFromWeaponSet();
    }

    public void SwitchWeaponAbilityChanged(bool canChange) => CanSwitchWeapon = canChange;

    /// A gun as a white silhouette.
    public static Sprite? GetGunWhiteImage(int gunId) => World.Current.Assets.Load<Sprite>($"{Masks}{gunId}");
}
