using static Ferrowind.Engine.Interface.Elements;
using static Ferrowind.Skin;

namespace Ferrowind;

/// Tells from which level on one can buy the shown gun, with that level's medal, and what it will cost then.
public sealed class GunLock : Component
{
    const float Height = 92, MedalSize = 74;

    Image lockWeaponLevelShield = null!;
    Text lockWeaponLevel = null!, price = null!;

    public static GunLock Build(RectTransform column) => Box(column, "Locked", new(column.SizeDelta.X, Height)).With<GunLock>((gate, plate) =>
    {
        plate.Picture(null, Night.WithAlpha(0.9f));
        gate.lockWeaponLevelShield = Box(plate, "Medal", new(MedalSize), new(12, 0), Anchor.Left).Picture(null);
        Box(plate, "From", new(120, 20), new(98, 24), Anchor.Left).Sentence("UiLocked", 15);
        gate.lockWeaponLevel = Box(plate, "Level", new(80, 50), new(98, -12), Anchor.Left).Headline("", 52, Amber);
        Sign(plate, "gunUnlock", 34, new(-22, 20), Anchor.Right, Quiet);
        Box(plate, "Currency", new(30), new(-76, -18), Anchor.Right).Picture(World.Current.Assets.Load<Sprite>(Constants.MaxCash), Quiet);
        gate.price = Box(plate, "Price", new(62, 30), new(-10, -18), Anchor.Right).Headline("", 27, Quiet);
        gate.price.Fits = true;
    });

    public void Show(int gun)
    {
        int level = WeaponUpgradeDataHolder.Instance.GetWeaponUpgradeDataOf(gun).weaponUnlockParameters.fixedLevel;
        lockWeaponLevelShield.Sprite = LevelDataHolder.Instance.GetLevelSprite(level);
        lockWeaponLevel.Value = $"{level}";
        price.Value = Currency.Format(GunTrade.PriceOf(gun).Cash);
    }
}
