using static Ferrowind.Engine.Interface.Elements;
using static Ferrowind.Skin;

namespace Ferrowind;

/// Money that the makers of the game give to a player, with a word why.
public sealed partial class RewardFromServerPopup : Component
{
    public Text titleText = null!, subTitleText = null!;

    /// Cash, gold and diamonds, each with its amount.
    public Text[] amounts = [];

    public static RewardFromServerPopup Build(Transform screen) => Window<RewardFromServerPopup>(screen, new(560, 340), (popup, box) =>
    {
        popup.titleText = PopupTitle(box, "");
        popup.subTitleText = Box(box, "SubTitle", new(480, 26), new(0, -76), Anchor.Top).Sentence("", 18, Quiet, TextAlign.Centre);
        var rewards = Box(box, "Rewards", new(0, 64), new(0, 2)).Row(gap: 14);
        popup.amounts = [.. new[] { Constants.MaxCash, Constants.Gold, Constants.Diamond }.Select(picture => Amount(rewards, picture, size: 64))];
        PressButton(box, "Collect", new(220, 56), popup.OnCollectButtonClicked, new(0, 28), Anchor.Bottom, ButtonKind.Primary).GoesBack();
    });

    public void OnCollectButtonClicked() => Object.Active = false;
}
