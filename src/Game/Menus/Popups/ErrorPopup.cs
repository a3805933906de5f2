using static Ferrowind.Skin;

namespace Ferrowind;

/// Says plainly what went wrong.
public sealed class ErrorPopup : Component
{
    public Text descriptionText = null!;

    public static ErrorPopup Build(Transform screen) => Window<ErrorPopup>(screen, new(520, 220), (popup, box) =>
    {
        popup.descriptionText = PopupText(box);
        PressButton(box, "UiOk", new(180, 54), popup.OnOkButtonClicked, new(0, 28), Anchor.Bottom, ButtonKind.Primary).GoesBack();
    });

    public void OpenErrorPopup(string description)
    {
        descriptionText.Value = World.Texts.Translate(description);
        Object.Active = true;
    }

    public void OnOkButtonClicked() => Object.Active = false;
}
