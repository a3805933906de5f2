namespace Ferrowind;

/// What one presses, by pointer or by key: a key is dead while its control is hidden.
public sealed partial class InGamePlayUi
{
    const float SecondsBeforeSwap = 0.1f;

    public Canvas fullGameplayControls = null!;
    public Stick movementJoystick = null!;
    public LookArea rotationTouchpad = null!;
    public SceneObject fireButton = null!, aimButton = null!, reloadButton = null!, crouchButton = null!, standbutton = null!, gripButton = null!,
        detonateButton = null!;
    public SceneObject autoRunOnButton = null!, autoRunOffButton = null!, addHealthButton = null!, rocketFireButton = null!;
    public Text rocketCountText = null!, medkitCountText = null!;

    int rocketUsageCount;
    bool wasLow;

    /// Nobody wastes one on a scratch.
    public bool NeedsMedkit => LocalPlayer is { } player && DataManager.Instance is { medKitUsageLimitApplied: true } rules
        && player.playerHealth.Health < rules.medKitHealthValue;

    public event Action? medKitUsed;

    /// The button for running on was pressed: to begin, or to stop.
    public event Action<bool>? autoRunButtonDabavyu;

    /// With a blade in hand neither gun is marked, whichever came into the hands on the way to it.
    public void ShowGrip(WeaponCommonProperties inHand)
    {
        gripButton.Active = inHand.UsesGrip;
        if (inHand.weaponType == WeaponType.Melee) Mark(Blade);
    }

    /// On a ladder both hands are busy.
    public void EnableFullGamePlayControls(bool isEnable) => fullGameplayControls.Enabled = isEnable;

    public void OnCrouchButtonClicked() => this.InvokeActionCancelOnDestroy(() => ShowCrouch(false), SecondsBeforeSwap);
    public void OnStandButtonClicked() => this.InvokeActionCancelOnDestroy(() => ShowCrouch(true), SecondsBeforeSwap);

    public void AutorunOnButtonClicked() => SetAutoRun(true);
    public void AutorunOffButtonClicked() => SetAutoRun(false);
    public void JyareAutoRunButtonDabavyu(bool pressThayu) => autoRunButtonDabavyu?.Invoke(pressThayu);

    public void SetMedkitCountAndButton()
    {
        var medkit = MainMenuManager.Instance.medkit;
        addHealthButton.Active = medkit.IsUsable;
        medkitCountText.Value = $"{medkit.Left}";
    }

    public void OnMedKitButtonClicked()
    {
        if (!NeedsMedkit) return;
        OnMedkitUsed();
        MainMenuManager.Instance.OnNonLauncherWeaponFired(DataManager.Instance.medkitId);
        SetMedkitCountAndButton();
    }

    public void OnMedkitUsed() => medKitUsed?.Invoke();

    /// The launcher on the shoulder belongs to one of the soldiers' outfits.
    public void CheckRocketLauncherActivated()
    {
        var rules = DataManager.Instance;
        rocketFireButton.Active = Profile.UnlockedPlayerItems.Any(item => item.itemId == rules.rocketDhariKheladiId && item.isEquipped);
        if (!rocketFireButton.Active) return;
        rocketUsageCount = rules.totelRocketUsageCount;
        rocketCountText.Value = $"{rocketUsageCount}";
    }

    public void OnRocketLauncherFireButtonClicked()
    {
        if (rocketUsageCount <= 0)
        {
            rocketFireButton.Active = false;
            return;
        }
        if (GameManager.Instance?.LocalPlayer is not { } player) return;
        rocketCountText.Value = $"{--rocketUsageCount}";
        player.rocketLauncher.Fire();
    }

    /// A jump, a ladder and the next life make a croucher stand, too.
    void FollowLegs()
    {
        bool isLow = LocalPlayer?.fpsController is { crouching: true };
        if (isLow == wasLow) return;
        wasLow = isLow;
        if (isLow) OnCrouchButtonClicked();
        else OnStandButtonClicked();
    }

    void ShowCrouch(bool isUpright) => (crouchButton.Active, standbutton.Active) = (isUpright, !isUpright);

    void SetAutoRun(bool isOn)
    {
        (autoRunOnButton.Active, autoRunOffButton.Active) = (!isOn, isOn);
        JyareAutoRunButtonDabavyu(isOn);
    }
}
