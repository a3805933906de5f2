using static Ferrowind.Engine.Interface.Elements;
using static Ferrowind.Skin;

namespace Ferrowind;

/// Empties as time runs out, and says how much is left.
public sealed class TimeRing : Component
{
    const int LongestShort = 99; // minutes

    Image left = null!;
    Text text = null!;
    DateTime end;
    double fullSeconds;
    int shown;

    public static TimeRing Build(RectTransform parent, float size, Vector2 at, Text? text = null) =>
        Box(parent, "Ring", new(size), at, Anchor.Left).With<TimeRing>((ring, place) =>
        {
            place.Picture(World.Current.Assets.Load<Sprite>("skin/hoop"), Steel);
            ring.left = Cover(place, "Left").Picture(World.Current.Assets.Load<Sprite>("skin/hoop"), Amber);
            ring.left.Fill = FillKind.Radial;
            ring.text = text ?? Cover(place, "Time").Headline("", size * 0.28f, align: TextAlign.Centre);
        });

    /// Full when so many minutes are left, or more.
    public void Show(DateTime end, float minutes)
    {
        (this.end, fullSeconds, shown) = (end, minutes * 60, -1);
        OnFrame();
    }

    protected override void OnFrame()
    {
        double seconds = Math.Max(0, (end - InternetTime.CurrentUtcTime).TotalSeconds);
        left.FillAmount = (float)(seconds / fullSeconds);
        if ((int)seconds == shown) return;
        shown = (int)seconds;
        text.Value = shown / 60 > LongestShort ? $"{shown / 60:000}:{shown % 60:00}" : $"{shown / 60:00}:{shown % 60:00}";
    }
}
