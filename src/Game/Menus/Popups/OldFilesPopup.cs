using static Ferrowind.Engine.Interface.Elements;
using static Ferrowind.Skin;

namespace Ferrowind;

/// Not everything of the profile could be read: says what became of it, and where the old files lie.
public sealed class OldFilesPopup : Component
{
    public Text description = null!, place = null!;

    public static OldFilesPopup Build(Transform screen) => Window<OldFilesPopup>(screen, new(660, 310), (popup, box) =>
    {
        PopupTitle(box, "UiOldFiles");
        popup.description = Box(box, "Text", new(580, 80), new(0, -76), Anchor.Top).Sentence("", 19, align: TextAlign.Centre);
        popup.description.Wraps = true;
        var plate = Box(box, "Place", new(600, 50), new(0, 98), Anchor.Bottom);
        plate.Picture(null, Night);
        popup.place = Cover(plate, "Words", 12, 2, 12, 2).Sentence("", 15, Amber, TextAlign.Centre);
        (popup.place.Plain, popup.place.Wraps, popup.place.Fits) = (true, true, true);
        PressButton(box, "UiOk", new(180, 54), () => popup.Object.Active = false, new(0, 26), Anchor.Bottom, ButtonKind.Primary).GoesBack();
    });

    public void Open(string sentence, string folder)
    {
        (description.Value, place.Value) = (sentence, folder);
        Object.Active = true;
    }
}
