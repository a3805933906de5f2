using static Ferrowind.Engine.Interface.Elements;
using static Ferrowind.Skin;

namespace Ferrowind;

/// An upgrade on its way to the shown gun, and two ways to have it sooner.
public sealed class CheckUpgradeTimer : Component
{
    static readonly Vector2 small = new(190, 42);

    TimeRing ring = null!;
    PriceTag instantDeliveryPrice = null!;

    public static CheckUpgradeTimer Build(RectTransform column, GunSelectScripts shop) =>
        Panel(column, "Delivery", new(column.SizeDelta.X, 148)).With<CheckUpgradeTimer>((timer, panel) =>
        {
            timer.ring = TimeRing.Build(panel, 96, new(20, 0));
            Box(panel, "Coming", new(190, 20), new(-16, -14), Anchor.TopRight).Sentence("UiUpgradeComing", 14, Quiet);
            PressButton(panel, "UiSkip", small, shop.OnSkip10MinuteButtonPressed, new(-16, 64), Anchor.BottomRight, sign: "view");
            var now = PressButton(panel, "UiInstant", small, shop.OnInstantDeliveryButtonPressed, new(-16, 14), Anchor.BottomRight, sign: "up");
            timer.instantDeliveryPrice = PriceTag.Add(now, ButtonKind.Good);
        });

    public void Show(int gun)
    {
        var ready = TimerUpgrader.Instance.ReadyTimeOf(gun);
        Object.Active = ready != null;
        if (ready == null) return;
        var coming = GunWeaponUpgrader.Of(gun).GetNextUpgradeParameters();
        ring.Show(ready.Value, coming.minutes);
        instantDeliveryPrice.Show(new(Gold: coming.price));
    }
}
