using static Ferrowind.Engine.Interface.Elements;
using static Ferrowind.Skin;

namespace Ferrowind;

/// Shows something that the player gets, with a flash.
public sealed class RewardPopup : Component
{
    public Text rewardText = null!, buttonText = null!;
    public Image rewardImage = null!;
    public FlashAnimation flashAnimation = null!;

    /// Runs when the player closes the popup.
    public Action? afterCollectMethod;

    public static RewardPopup Build(Transform screen) => Window<RewardPopup>(screen, new(460, 380), (popup, box) =>
    {
        popup.Object.Get<Page>()!.leave = popup.OnCloseButtonClicked;
        popup.rewardText = PopupTitle(box, "");
        var picture = Box(box, "Picture", new(190), new(0, 14));
        popup.rewardImage = picture.Picture(null);
        popup.flashAnimation = Flash(box, picture, 330, new(0, 14));
        popup.flashAnimation.callOnEnable = false;
        var collect = PressButton(box, "Collect", new(220, 56), popup.OnCloseButtonClicked, new(0, 28), Anchor.Bottom, ButtonKind.Primary).GoesBack();
        popup.buttonText = collect.Object.GetBelow<Text>(hidden: true)!;
    });

    /// Both texts are terms.
    public void OpenDailyBonusPopup(string reward, string rewardImagePath, Action? getReward, string okName)
    {
        flashAnimation.StartAnimation();
        rewardText.Value = World.Texts.Translate(reward);
        rewardImage.Load(rewardImagePath);
        afterCollectMethod = getReward;
        Object.Active = true;
        buttonText.Value = World.Texts.Translate(okName);
    }

    public void OnCloseButtonClicked()
    {
        afterCollectMethod?.Invoke();
        Object.Active = false;
    }

    protected override void OnDisable() => afterCollectMethod = null;
}
