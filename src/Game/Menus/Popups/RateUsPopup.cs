using static Ferrowind.Engine.Interface.Elements;
using static Ferrowind.Skin;

namespace Ferrowind;

/// Asks what the player thinks of the game, five times at most. Who likes it comes to its page, who doesn't can write.
public sealed class RateUsPopup : Component
{
    /// How often it was shown, or 10 once the player has answered.
    public const string DonePreference = "RateDone";

    const int Stars = 5, Liked = 3, Answered = 10;
    const string Subject = "Ferrowind 2 Rate Report", Body = "Please, Let us know how can we improve this game.";

    public Image[] starImages = [];
    public Button leaveButton = null!, rateNowButton = null!;

    int rateValue;

    public static RateUsPopup Build(Transform screen) => Window<RateUsPopup>(screen, new(520, 290), (popup, box) =>
    {
        PopupTitle(box, "UiRateUs");
        popup.starImages = [.. Enumerable.Range(0, Stars).Select(number =>
        {
            var star = Box(box, "Star" + number, new(64), new((number - 2) * 76, 12));
            star.Surface(null, Colour.Clear);
            Sign(star, "booster", 58, colour: Paper.WithAlpha(0.2f));
            star.Clicks(() => popup.ClickOnStart(number));
            return Sign(star, "booster", 58, colour: Amber);
        })];
        var buttons = PopupButtons(box);
        popup.rateNowButton = PressButton(buttons, "UiRate", new(170, 54), popup.RateNowButton, kind: ButtonKind.Primary);
        popup.leaveButton = PressButton(buttons, "UiLater", new(170, 54), popup.OnNoButtonClicked).GoesBack();
    });

    protected override void OnEnable()
    {
        World.Preferences.Set(DonePreference, World.Preferences.GetInt(DonePreference) + 1);
        rateNowButton.Interactable = false;
        ShowStars(0);
    }

    protected override void OnDisable() => MainMenuManager.Instance?.popupSequencers.OpenPopupInSequence();

    public void ClickOnStart(int noOfStar)
    {
        rateNowButton.Interactable = true;
        ShowStars(noOfStar + 1);
    }

    public void RateNowButton()
    {
        GameLinks.Open(rateValue >= Liked ? GameLinks.Instance.site : Mail);
        World.Preferences.Set(DonePreference, Answered);
        Object.Active = false;
    }

    public void OnNoButtonClicked() => Object.Active = false;

    static string Mail => $"mailto:{GameLinks.Instance.feedbackMail}?subject={Uri.EscapeDataString(Subject)}&body={Uri.EscapeDataString(Body)}";

    void ShowStars(int number)
    {
        rateValue = number;
        for (int i = 0; i < starImages.Length; i++) starImages[i].Object.Active = i < number;
    }
}
