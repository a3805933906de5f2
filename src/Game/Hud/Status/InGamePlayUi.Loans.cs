namespace Ferrowind;

/// Tells that a lent gun has gone back.
public sealed partial class InGamePlayUi
{
    const string RentIsOver = "Rent time for 1 is over";

    public SceneObject gunRenttimeOver = null!;
    public Image rentOverGunIcon = null!;
    public Text rentOverGunNameText = null!;

    public void GunRentTimeOverEnable(int gunid)
    {
        if (!Object.ActiveInHierarchy && !respawningUiPanel.Object.ActiveInHierarchy) return;
        rentOverGunIcon.Load($"{Pictures}{gunid}");
        MainMenuManager.Instance.globalLocalizationParam.SetParameters(0, gunid, 0, "");
        rentOverGunNameText.Value = World.Texts.Translate(RentIsOver);
        SlideIn(gunRenttimeOver, BannerPlace).OnStart(() => this.InvokeActionCancelOnDestroy(GunRentTimeOverDisable, BannerSeconds));
        if (_currentPickPrimaryGunId == gunid) ShowPrimary(Profile.equipedPrimaryGunId);
        if (_currentPickSecondryGunId == gunid) ShowSecondary(Profile.equipedSecondaryGunId);
    }

    public void GunRentTimeOverDisable() => SlideOut(gunRenttimeOver);
}
