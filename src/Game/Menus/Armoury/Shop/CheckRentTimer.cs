using static Ferrowind.Engine.Interface.Elements;
using static Ferrowind.Skin;

namespace Ferrowind;

/// Tells how long the player may keep the shown gun, when it is only lent.
public sealed class CheckRentTimer : Component
{
    const float Size = 44;

    TimeRing ring = null!;

    public static CheckRentTimer Build(RectTransform parent, Vector2 at) =>
        Box(parent, "Rent", new(220, Size + 2), at, Anchor.TopLeft).With<CheckRentTimer>((timer, row) =>
        {
            Cover(row, "Label", left: Size + 10, bottom: 28).Sentence("UiRentEnds", 13, Quiet);
            timer.ring = TimeRing.Build(row, Size, default, Cover(row, "Time", left: Size + 10, top: 16).Headline("", 30));
            row.Object.Active = false;
        });

    public void Show(int gun)
    {
        var end = TimerConnection.Instance.EndOf(gun);
        if (end != null) ring.Show(end.Value, DataManager.Instance.rentGunTimeInMinutes);
        Object.Active = end != null;
    }
}
