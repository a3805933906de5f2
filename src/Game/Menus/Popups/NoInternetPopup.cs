using static Ferrowind.Skin;

namespace Ferrowind;

/// Stands in the way of what needs others, until there is a network.
public sealed partial class NoInternetPopup : Component
{
    const float SecondsBeforeHiding = 2, Fade = 0.5f;

    public Button updateButton = null!, exitButton = null!, retryButton = null!;
    public Text popUptext = null!, popUpNoInternetTitle = null!, popUpUpdateAvailableTitle = null!;

    Action? _retryAction;

    public static NoInternetPopup Build(Transform screen) => Window<NoInternetPopup>(screen, new(560, 260), (popup, box) =>
    {
        popup.popUpNoInternetTitle = PopupTitle(box, "UiNoConnection");
        popup.popUpUpdateAvailableTitle = PopupTitle(box, "UpdateVersion");
        popup.popUpUpdateAvailableTitle.Object.Active = false;
        popup.popUptext = PopupText(box);
        var buttons = PopupButtons(box);
        popup.retryButton = PressButton(buttons, "UiRetry", new(170, 54), popup.OnRetryButtonClick, kind: ButtonKind.Primary, sign: "reload");
        popup.updateButton = PressButton(buttons, "UiUpdate", new(170, 54), () => GameLinks.Open(GameLinks.Instance.site), kind: ButtonKind.Good);
        popup.exitButton = PressButton(buttons, "UiExit", new(170, 54), () => StartGameUI.Instance.OnExitButtonClicked());
        PressButton(buttons, "UiCancel", new(170, 54), () => popup.Object.Active = false).GoesBack();
    });

    public void SetTextMessage(string message, bool updateBtn, bool retrybtn, bool exitBtn, Action? retryAction)
    {
        _retryAction = retryAction;
        Show(World.Texts.Translate(message), isUpdate: false, updateBtn, retrybtn, exitBtn);
    }

    public void OnRetryButtonClick()
    {
        if (!InternetConnectionChecker.IsDeviceConnectedToNetwork) return;
        Object.Active = false;
        if (_retryAction != null) _retryAction();
        else this.InvokeAction(() => StartGameUI.Instance.EnableLoadingScreen(false, null, Fade, Fade), SecondsBeforeHiding);
    }

    void Show(string message, bool isUpdate, bool updateBtn, bool retrybtn, bool exitBtn)
    {
        popUptext.Value = message;
        popUpNoInternetTitle.Object.Active = !isUpdate;
        popUpUpdateAvailableTitle.Object.Active = isUpdate;
        updateButton.Object.Active = updateBtn && GameLinks.Instance.site != "";
        retryButton.Object.Active = retrybtn;
        exitButton.Object.Active = exitBtn;
    }
}
