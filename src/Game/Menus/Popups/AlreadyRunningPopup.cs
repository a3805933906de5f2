using static Ferrowind.Skin;

namespace Ferrowind;

/// The game runs a second time, or hangs from before: who goes on here is another player.
public sealed class AlreadyRunningPopup : Component
{
    public Text description = null!;
    public Action goOn = null!;

    public static AlreadyRunningPopup Build(RectTransform screen, Action goOn) => Window<AlreadyRunningPopup>(screen, new(560, 270), (popup, box) =>
    {
        popup.goOn = goOn;
        PopupTitle(box, "UiAlreadyRunning");
        popup.description = PopupText(box);
        popup.description.Value = World.Current.Texts.Translate("AlreadyRunning");
        var buttons = PopupButtons(box);
        PressButton(buttons, "UiRetry", new(180, 54), popup.OnRetryButtonClicked, kind: ButtonKind.Primary, sign: "reload");
        PressButton(buttons, "UiPlayAsGuest", new(220, 54), popup.OnGuestButtonClicked);
    });

    public void OnRetryButtonClicked()
    {
        if (DataManager.Instance.TryBecomeFirstPlayer()) OnGuestButtonClicked();
        else description.Value = World.Texts.Translate("StillRunning");
    }

    public void OnGuestButtonClicked()
    {
        Object.Active = false;
        goOn();
    }
}
