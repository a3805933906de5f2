using static Ferrowind.Engine.Interface.Elements;
using static Ferrowind.Skin;

namespace Ferrowind;

/// The guns that one may buy from a new level on.
public sealed class UnlockedGuns : Component
{
    public const float Height = 116;
    const int Most = 3;
    const float CellHeight = 86;
    const string Pictures = "GunImage/";

    readonly Image[] pictures = new Image[Most];
    readonly Text[] names = new Text[Most];

    public static UnlockedGuns Build(RectTransform card, float bottom, float cellWidth, float gap) =>
        Box(card, nameof(UnlockedGuns), new(card.SizeDelta.X, Height), new(0, bottom), Anchor.Bottom).With<UnlockedGuns>((guns, place) =>
        {
            Box(place, "Title", new(400, 20), default, Anchor.Top).Sentence("UiNewInShop", 15, Quiet, TextAlign.Centre);
            var row = Box(place, "Guns", new(0, CellHeight), new(0, 6), Anchor.Bottom).Row(gap);
            for (int i = 0; i < Most; i++)
            {
                var cell = Box(row, "Gun", new(cellWidth, CellHeight));
                cell.Picture(null, Steel.WithAlpha(0.45f));
                guns.pictures[i] = Cover(cell, "Picture", 10, 26, 10, 4).Picture(null);
                guns.pictures[i].Fit = ImageFit.Whole;
                guns.names[i] = Box(cell, "Name", new(cellWidth - 12, 24), new(0, 3), Anchor.Bottom).Headline("", 22, align: TextAlign.Centre);
                guns.names[i].Fits = true;
            }
        });

    /// The best ones, when there are many. False and hidden when there are none.
    public bool Show(int oldLevel, int newLevel)
    {
        var table = WeaponUpgradeDataHolder.Instance;
        int[] unlocked = [.. table.weaponUpgradeDataList.Where(gun => LevelOf(gun) > oldLevel && LevelOf(gun) <= newLevel && IsSold(gun))
            .OrderByDescending(LevelOf).Select(gun => gun.weaponId).Take(Most)];
        for (int i = 0; i < Most; i++)
        {
            pictures[i].Transform.Parent!.Object.Active = i < unlocked.Length;
            if (i >= unlocked.Length) continue;
            names[i].Value = table.GetWeaponUpgradeDataOf(unlocked[i]).name ?? "";
            pictures[i].Load(Pictures + unlocked[i]);
        }
        return Object.Active = unlocked.Length > 0;
    }

    static int LevelOf(WeaponUpgradeData gun) => gun.weaponUnlockParameters.fixedLevel;

    static bool IsSold(WeaponUpgradeData gun) => gun.weaponCategory is WeaponCategory.Primary or WeaponCategory.Secondary
        && !DataManager.Instance.specialGunName.Contains(gun.weaponId) && !DataManager.Instance.Gamedata.Unlockgun.Contains(gun.weaponId);
}
