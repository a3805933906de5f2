using static Ferrowind.Skin;

namespace Ferrowind;

/// Asks a newcomer for his name, after the training that a first run begins with.
public sealed class EnterNamePopup : Component
{
    const float SecondsBeforeLeaving = 0.5f, SecondsBeforeFocus = 0.1f;

    public InputField editBox = null!;

    static MainMenuManager Hub => MainMenuManager.Instance;
    static GameData Profile => DataManager.Instance.Gamedata;

    public static EnterNamePopup Build(Transform screen) => Window<EnterNamePopup>(screen, new(460, 250), (popup, box) =>
    {
        PopupTitle(box, "UiYourName");
        popup.editBox = NameBox.Build(box, new(360, 56), new(0, 8), Anchor.Middle, 36, popup.OnUpdateUserDisaplyName);
        popup.editBox.Confirmed += _ => popup.OnOkButtonClicked();
        PressButton(PopupButtons(box), "UiOk", new(200, 54), popup.OnOkButtonClicked, kind: ButtonKind.Primary).GoesBack();
    });

    public void OpenPopup() => Hub.PanelScaleOne(Transform[0].Object);

    /// Who types at once writes his own name instead of the given one.
    protected override void OnEnable()
    {
        editBox.Value = Profile.playerName;
        this.InvokeActionCancelOnDestroy(() =>
        {
            editBox.Focus();
            editBox.SelectAll();
        }, SecondsBeforeFocus);
    }

    public void OnUpdateUserDisaplyName() => PlayerName.Change(editBox.Value);

    /// Ends the first run: the next match begins as any other, with grenades.
    public void OnOkButtonClicked()
    {
        if (TutorialPass.IsOpen) this.InvokeAction(Leave, SecondsBeforeLeaving);
    }

    void Leave()
    {
        int grenade = DataManager.Instance.grenadeId;
        int first = WeaponUpgradeDataHolder.Instance.GetWeaponUpgradeDataOf(grenade).defaultParameters.ammoParameters.defaultAmmo;
        Profile.ammoCount.AddOrUpdate(grenade, Math.Max(first, Profile.ammoCount[grenade]));
        Object.Active = false;
        Hub.inGamePlayui.OnDisconnectButton();
    }
}
