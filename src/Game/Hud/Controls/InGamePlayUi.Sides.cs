namespace Ferrowind;

/// Left-handed players may have weapons and legs on the other side of the screen.
public sealed partial class InGamePlayUi
{
    /// What lies at the left or at the right.
    public readonly List<RectTransform> sides = [];

    /// The row of all that moves the player.
    public RectTransform legs = null!;

    public HudLayout layout = null!;

    public bool IsLeftHanded { get; private set; }

    void ChooseSides()
    {
        if (IsLeftHanded == Profile.gameSettings.leftHandControls) return;
        IsLeftHanded = !IsLeftHanded;
        foreach (var element in sides) Mirror(element);
        layout.Show();
    }

    static void Mirror(RectTransform element)
    {
        (element.AnchorMin, element.AnchorMax) = (Other(element.AnchorMax, element.AnchorMin), Other(element.AnchorMin, element.AnchorMax));
        element.Pivot = element.Pivot with { X = 1 - element.Pivot.X };
        element.Anchored = element.Anchored with { X = -element.Anchored.X };

        static Vector2 Other(Vector2 across, Vector2 up) => new(1 - across.X, up.Y);
    }
}
