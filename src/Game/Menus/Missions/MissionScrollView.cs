using static Ferrowind.Engine.Interface.Elements;
using static Ferrowind.Skin;

namespace Ferrowind;

/// All missions side by side. The one that comes to the middle, by click, wheel or drag, is told about below.
public sealed class MissionScrollView : Component
{
    const int None = -1;
    const float Top = -92, Height = 176, Gap = 26, BoxSize = 1.16f, Seconds = 0.1f;

    public MissionButtonManager[] missionButtons = [];
    public ScrollView horizontalScrollSnap = null!;

    Action<int> chosen = null!;
    int focalElement = None;

    public static MissionScrollView Build(RectTransform screen, Action<int> chosen)
    {
        var strip = Cover(screen, nameof(MissionScrollView));
        (strip.AnchorMin, strip.AnchorMax, strip.SizeDelta, strip.Anchored) = (Anchor.TopLeft, Anchor.TopRight, new(0, Height), new(0, Top - Height / 2));
        return strip.With<MissionScrollView>((carousel, _) =>
        {
            var cards = strip.Scrolls(out var view, sideways: true, pages: true).Row(Gap, new(0, 0, 0, (Height - MissionButtonManager.Size.Y) / 2));
            (carousel.chosen, carousel.horizontalScrollSnap) = (chosen, view);
            carousel.missionButtons = [.. MissionsDataHolder.Instance.missionsDataList.Select(mission =>
                MissionButtonManager.Build(cards, mission, () => view.Page = mission.missionId - 1))];
        });
    }

    public void SetMissionButtonCenter(int missionId)
    {
        foreach (var button in missionButtons) button.SetUI();
        horizontalScrollSnap.Page = missionId - 1;
        focalElement = None;
        OnFrame();
    }

    protected override void OnFrame()
    {
        if (horizontalScrollSnap.Page == focalElement) return;
        focalElement = horizontalScrollSnap.Page;
        for (int i = 0; i < missionButtons.Length; i++)
        {
            missionButtons[i].frame.Colour = i == focalElement ? Amber : Steel.WithAlpha(0.7f);
            Tweens.Scale(missionButtons[i].Transform.Parent!, new(i == focalElement ? BoxSize : 1), Seconds);
        }
        chosen(missionButtons[focalElement].missionId);
    }
}
