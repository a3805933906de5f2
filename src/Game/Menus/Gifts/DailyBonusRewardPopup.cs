using static Ferrowind.Engine.Interface.Elements;
using static Ferrowind.Skin;

namespace Ferrowind;

/// Hands over the gift of the day.
public sealed class DailyBonusRewardPopup : GiftPopup
{
    public static DailyBonusRewardPopup Build(Transform popups) => GiftStage.Build<DailyBonusRewardPopup>(popups, (popup, stage) =>
    {
        popup.BuildLights(stage);
        var box = Box(stage, "Box", new(170, 212), new(0, -46)).Picture(null);
        box.Fit = ImageFit.Whole;
        box.Load("GUI/DailyBonusUi/box"); // the calendar has just let go of it
        PressButton(popup.BuildGift(stage), "Collect", new(300, 66), popup.Close, new(0, -294), kind: ButtonKind.Primary, letters: 40).GoesBack();
    });

    protected override void OnEnable()
    {
        if (DailyGift.Take() is { } present)
        {
            Wrap(present, Amber);
            Reveal();
        }
        else Close();
    }
}
