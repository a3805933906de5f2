namespace Ferrowind;

/// How a weapon comes into the player's hands.
public sealed partial class WeaponManager
{
    const float SecondsBeforeAnnouncing = 3, SecondsBetweenAnnouncements = 0.5f, SecondsBeforeReady = 1;
    const int Announcements = 3;

    /// Seconds until the others are told of the first weapon.
    public float timeToWaitBeforeWeaponInit = 2;

    [NotCopied] public ICommand? cameraModeResolverCommand;

    bool isSwitchUntold;

    /// The others count a blow by the weapon that they see, and hear of the next one when it has landed.
    public bool IsStriking
    {
        get;
        set
        {
            field = value;
            if (!value && isSwitchUntold && !playerManager.isPlayerHidden) SendCurrentWeaponName();
        }
    }

    /// Called when the first name arrives.
    public void Initialization() => Routines.Run(AnnounceWeapon(), Life.UntilDestroyed, Object);

    public void OnWeaponRequested(int weaponId)
    {
        int slot = weaponIndexIdMapping.IndexOf(weaponId);
        if (_isAlive && slot >= 0) weaponselector.WeaponRequested(slot);
    }

    /// With all its rounds, also when one of its kind is in hand already.
    public void PickUpCrateGun(int weaponId)
    {
        UpgradeWeapon(weaponId);
        TakeUp(weaponId);
    }

    void TakeUp(int weaponId)
    {
        if (!IsChosen(weaponId)) WeaponSetManager.Instance.WeaponPurchasedInGame(weaponId);
    }

    /// In the hands, or about to come into them.
    bool IsChosen(int weaponId) => WeaponAt(weaponselector.Chosen) == weaponId;

    /// A slot shows its weapon: from now on this one acts.
    public void ChangeWeapon(int weaponId)
    {
        bool isBeforeEyes = weapons.TryGetValue(weaponId, out var own) && playerManager.playerViewManager.IsFirstPerson;
        currentWeapon = isBeforeEyes ? own : weaponsThirdPerson[weaponId];
        currentWeaponId = weaponId;
        if (IsLocalPlayer())
        {
            EnableLaserBeamRaycast(true);
            AudioManager.Instance.Live()?.PlaySFX(Constants.GunChangeString, Transform, NearSound);
            WeaponSetManager.Instance.WeaponChanged(weaponId);
            cameraModeResolverCommand?.Execute();
        }
        weaponChanged?.Invoke();
    }

    /// The weapon in hand was asked for: it only gets ready again.
    public void TryingToChangeSameWeapon()
    {
        if (IsLocalPlayer()) WeaponSetManager.Instance.WeaponChanged(currentWeaponId);
        this.InvokeActionCancelOnDestroy(() =>
        {
            ShowCurrentWeapon();
            ForBoth(currentWeaponId, weapon => weapon.CallDoNormal());
        }, SecondsBeforeReady);
    }

    public void SendSwitchToWeaponOfName(int weaponId)
    {
        if (weaponId != currentWeaponId && playerManager.IsAlive()) Announce(weaponId);
    }

    /// While one weapon comes out for another, the others know of the new one already.
    public void SendCurrentWeaponName() => Announce(weaponselector.IsSwitching ? WeaponAt(weaponselector.currentWeapon) : currentWeaponId);

    public void LoadUpgradeLevelData(int weaponId, int upgradeLevel)
    {
        if (weaponsThirdPerson.TryGetValue(weaponId, out var weapon)) weapon.LoadWeaponUpgradeData(upgradeLevel);
    }

    public void OnPlayerViewChanged(bool isFPSViewActive)
    {
        if ((isFPSViewActive ? weapons : weaponsThirdPerson).TryGetValue(currentWeaponId, out var weapon)) currentWeapon = weapon;
    }

    public bool SupportsCameraMode(int weapoId, CameraMode cameraMode) =>
        IsLocalPlayer() && weapons.TryGetValue(weapoId, out var weapon) && weapon.supportedCameraModes.Contains(cameraMode);

    /// The human's own choice; bots draw lots.
    void EquipFirstWeapon()
    {
        if (IsLocalPlayer())
        {
            WeaponSetManager.Instance.Initialize();
            currentWeaponId = WeaponSetManager.Instance.PrimaryGun;
        }
        else if (IsAI)
        {
            var guns = DataManager.Instance.aiNeApvaniGuns;
            currentWeaponId = guns[World.Random.Range(0, guns.Count)];
        }
        if (this.RunsHere && !playerManager.isTutorialPlayer) OnWeaponRequested(currentWeaponId);
    }

    void ShowCurrentWeapon() => ForBoth(currentWeaponId, weapon => weapon.Object.Active = true);

    void Announce(int weaponId)
    {
        isSwitchUntold = IsStriking;
        if (isSwitchUntold || !weaponsThirdPerson.TryGetValue(weaponId, out var weapon)) return;
        Mediator!.SendWeaponChangedEvent((byte)weaponId, (byte)weapon.UpgradeLevel);
    }

    IEnumerator<Wait> AnnounceWeapon()
    {
        yield return Wait.Seconds(timeToWaitBeforeWeaponInit);
        if (!this.RunsHere) yield break;
        while (!playerManager.eventRegistered) yield return Wait.Frames(2);
        yield return Wait.Seconds(SecondsBeforeAnnouncing);
        for (int i = 0; i < Announcements; i++)
        {
            SendCurrentWeaponName();
            yield return Wait.Seconds(SecondsBetweenAnnouncements);
        }
    }
}
