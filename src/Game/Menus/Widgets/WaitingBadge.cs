using static Ferrowind.Engine.Interface.Elements;

namespace Ferrowind;

/// Tells on a button how many things wait for the player behind it.
public sealed class WaitingBadge : Component
{
    /// Hidden when there are none.
    public Text number = null!;

    Func<int> count = null!;
    int shown = -1;

    public static void Build(RectTransform button, Func<int> count) =>
        button.With<WaitingBadge>((badge, _) => (badge.number, badge.count) = (Skin.Badge(button), count));

    protected override void OnFrame()
    {
        int waiting = count();
        if (waiting == shown) return;
        shown = waiting;
        number.Value = $"{waiting}";
        number.Transform.Parent!.Object.Active = waiting > 0;
    }
}
