using static Ferrowind.Engine.Interface.Elements;
using static Ferrowind.Skin;

namespace Ferrowind;

/// Says what the shown weapon is and what it can do; of things that one uses up, how many there are.
public sealed class GunTable : Component
{
    const float Filling = 0.5f;

    public Text mainGunNameText = null!, gunUpgradeLevelNo = null!, explosiveAmmo = null!;
    public LocalizedText gunClassText = null!;
    public CheckRentTimer checkRentTimer = null!;

    SceneObject bars = null!, stock = null!, levels = null!, legend = null!, noLevels = null!;
    GunBars abilities = null!;
    int shown = -1;

    /// The heading stands on the left, above the weapon, the panel on top of the column.
    public static GunTable Build(RectTransform place, RectTransform column, Vector2 at) => place.Object.Add<GunTable>(table =>
    {
        var heading = Box(place, "Heading", new(560, 110), at, Anchor.TopLeft);
        table.mainGunNameText = Box(heading, "Name", new(560, 66), default, Anchor.TopLeft).Headline("", 64);
        table.gunClassText = Box(heading, "Class", new(400, 24), new(2, -66), Anchor.TopLeft).Sentence("ClassRifle", 18, Amber).Object.Get<LocalizedText>()!;
        table.checkRentTimer = CheckRentTimer.Build(heading, new(0, -100));

        float width = column.SizeDelta.X;
        var panel = Panel(column, "Abilities", new(width, 208));
        var bars = Cover(panel, "Bars");
        var levels = Cover(bars, "Levels");
        Box(levels, "Label", new(90, 22), new(22, -16), Anchor.TopLeft).Sentence("Upgraded", 15, Quiet);
        table.gunUpgradeLevelNo = Box(levels, "Number", new(60, 26), new(98, -14), Anchor.TopLeft).Headline("", 24, Amber);
        var legend = Cover(levels, "Legend");
        Box(legend, "NextMark", new(12), new(-114, -21), Anchor.TopRight).Picture(null, GunBars.Gain);
        Box(legend, "Next", new(88, 22), new(-22, -16), Anchor.TopRight).Sentence("UiNextUpgrade", 13, Quiet, TextAlign.Right);
        var noLevels = Box(bars, "NoLevels", new(width - 44, 22), new(22, -16), Anchor.TopLeft);
        noLevels.Sentence("UiNoUpgrades", 15, Quiet);
        table.abilities = new(bars, width - 44, -56);
        var stock = Cover(panel, "Stock");
        Box(stock, "Label", new(200, 22), new(0, -46), Anchor.Top).Sentence("UiYouHave", 16, Quiet, TextAlign.Centre);
        table.explosiveAmmo = Box(stock, "Owned", new(200, 90), new(0, -12)).Headline("", 84, Amber, TextAlign.Centre);
        (table.bars, table.stock, table.levels, table.legend, table.noLevels) = (bars.Object, stock.Object, levels.Object, legend.Object, noLevels.Object);
    });

    public void Show(int weapon)
    {
        var gun = GunWeaponUpgrader.Of(weapon);
        var supply = MainMenuManager.Instance.Supplies.Find(weapon);
        mainGunNameText.Value = gun.weaponUpgradeData.name ?? "";
        gunClassText.Term = gun.weaponUpgradeData.gunClass ?? "";
        (bars.Active, stock.Active) = (supply == null, supply != null);
        explosiveAmmo.Value = $"x {supply?.Owned}";
        gunUpgradeLevelNo.Value = $"{gun.upgradeLevel + 1}/{gun.weaponUpgardes.Count}";
        (levels.Active, noLevels.Active, legend.Active) = (gun.weaponUpgardes.Count > 0, gun.weaponUpgardes.Count == 0, gun.HasNextUpgrade);
        abilities.Show(gun, gun.GetCurrentLevelUpgradeParameters(), gun.GetNextUpgradeParameters());
        if (weapon != shown) abilities.RunOut(Filling);
        checkRentTimer.Show(weapon);
        shown = weapon;
    }

    protected override void OnDisable() => shown = -1;
}
