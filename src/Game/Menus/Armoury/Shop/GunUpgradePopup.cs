using static Ferrowind.Engine.Interface.Elements;
using static Ferrowind.Skin;

namespace Ferrowind;

/// An upgrade has arrived: a ring fills, then one sees the gun grow.
public sealed class GunUpgradePopup : Component
{
    const string Pictures = "GunImage/";
    const float RingSize = 250;

    public float completeAnimationTime = 1, completeSliderTime = 1;

    public Image gunImage = null!, circleImage = null!;
    public Text gunNameText = null!, gunUpgradeLevelText = null!, gunClassText = null!;
    public Button equipedButton = null!;

    GunBars bars = null!;
    int _gId;
    WeaponUpgradeParameters before, after;

    public static GunUpgradePopup Build(Transform screen) => Window<GunUpgradePopup>(screen, new(760, 470), (popup, box) =>
    {
        Box(box, "Title", new(700, 40), new(0, -22), Anchor.Top).Headline("UiGunIsBetter", 36, Amber, TextAlign.Centre);
        var gun = Box(box, "Gun", new(RingSize), new(54, 6), Anchor.Left);
        gun.Picture(World.Current.Assets.Load<Sprite>("skin/hoop"), Steel);
        popup.circleImage = Cover(gun, "Circle").Picture(World.Current.Assets.Load<Sprite>("skin/hoop"), Green);
        popup.circleImage.Fill = FillKind.Radial;
        popup.gunImage = Box(gun, "Picture", new(330, 165)).Picture(null);
        popup.gunImage.Fit = ImageFit.Whole;
        var table = Box(box, "Table", new(330, 260), new(-46, 8), Anchor.Right);
        popup.gunNameText = Box(table, "Name", new(250, 44), default, Anchor.TopLeft).Headline("", 42);
        popup.gunNameText.Fits = true;
        popup.gunClassText = Box(table, "Class", new(250, 22), new(0, -44), Anchor.TopLeft).Sentence("", 16, Amber);
        popup.gunUpgradeLevelText = Box(table, "Level", new(80, 50), default, Anchor.TopRight).Headline("", 46, Green, TextAlign.Right);
        popup.bars = new(table, 330, -92);
        var buttons = PopupButtons(box);
        PressButton(buttons, "UiOk", new(150, 54), popup.OnCloseButtonClick).GoesBack();
        popup.equipedButton = PressButton(buttons, "UiEquip", new(230, 54), popup.EquipedButtonClick, kind: ButtonKind.Primary, sign: "rifle");
    }, waits: false);

    /// Before the new level counts.
    public void SetUpgradeValueValues(int gunId)
    {
        var gun = GunWeaponUpgrader.Of(gunId);
        (_gId, before, after) = (gunId, gun.GetCurrentLevelUpgradeParameters(), gun.GetNextUpgradeParameters());
        gunNameText.Value = gun.weaponUpgradeData.name ?? "";
        gunClassText.Value = World.Texts.Translate(gun.weaponUpgradeData.gunClass ?? "");
        gunUpgradeLevelText.Value = LevelOf(gun);
        bars.Show(gun, before, before);
    }

    public void GunUpgardedSuceesfully(int gunId)
    {
        gunImage.Load($"{Pictures}{gunId}");
        Object.Active = false; // begins anew when two arrive together
        Object.Active = true;
        equipedButton.Object.Active = false;
        circleImage.FillAmount = 0;
        Tweens.Fill(circleImage, 1, completeAnimationTime).OnEnd(ShowGrowth);
    }

    /// The gun that has arrived, whatever the shop shows.
    public void EquipedButtonClick()
    {
        MainMenuManager.Instance.gunSelectScript.Equip(_gId);
        Object.Active = false;
    }

    public void OnCloseButtonClick() => Object.Active = false;

    protected override void OnDisable() => Tweens.CancelAll(circleImage.Object);

    void ShowGrowth()
    {
        var gun = GunWeaponUpgrader.Of(_gId);
        gunUpgradeLevelText.Value = LevelOf(gun);
        bars.Show(gun, before, after);
        bars.Grow(completeSliderTime);
        equipedButton.Object.Active = !GunSlots.IsEquipped(_gId);
    }

    static string LevelOf(GunWeaponUpgrader gun) => $"{gun.upgradeLevel + 1}/{gun.weaponUpgardes.Count}";
}
