namespace Ferrowind;

/// Both guns and both blades side by side, for the mouse. What is marked when the store closes comes into the player's hands.
public sealed partial class InGamePlayUi
{
    const float ButtonRest = 0.5f;

    public Canvas gunsStoreBG = null!;

    /// Primary gun, secondary gun, knife, axe.
    public Image[] gunsButtons = [];
    public SceneObject weaponChangeImage = null!;

    public void OnGunButtonClicked()
    {
        _lastSelectedGun = NoWeapon;
        int chosen = isChoiceWaiting ? _selectedGunId : LocalPlayer?.weaponManager.currentWeapon?.weaponId ?? NoWeapon;
        HighlightGun(Enumerable.Range(0, gunsButtons.Length).FirstOrDefault(place => StoredGun(place) == chosen));
        gunsStoreBG.Enabled = true;
    }

    public void HighlightGun(int gunId)
    {
        if (gunId < 0 || gunId >= gunsButtons.Length) return;
        _selectedGunId = StoredGun(gunId);
        MarkChosen(gunsButtons, gunId);
    }

    /// The pointer has left the store, or pressed beside it.
    public void OnGunOuterClickedMethod()
    {
        if (!gunsStoreBG.Enabled) return;
        if (isChoiceWaiting) MarkGun(_selectedGunId); // it still comes when the hands are free
        else OnChangeGuns();
        gunsStoreBG.Enabled = weaponChangeImage.Active = false;
        this.InvokeActionCancelOnDestroy(() => weaponChangeImage.Active = true, ButtonRest);
    }

    /// In a store the chosen one is blue.
    public static void MarkChosen(Image[] buttons, int chosen)
    {
        for (int i = 0; i < buttons.Length; i++) buttons[i].Colour = i == chosen ? Skin.Sky : Colour.White;
    }

    void ShowStoredBlades()
    {
        for (int i = 2; i < gunsButtons.Length; i++) gunsButtons[i].Load($"{Masks}{StoredGun(i)}");
    }

    int StoredGun(int place) => place switch
    {
        0 => _currentPickPrimaryGunId,
        1 => _currentPickSecondryGunId,
        2 => DataManager.Instance.knifeId,
        _ => DataManager.Instance.axeId,
    };
}
