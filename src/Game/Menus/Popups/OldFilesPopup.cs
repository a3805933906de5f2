using static Ferrowind.Engine.Interface.Elements;
using static Ferrowind.Skin;

namespace Ferrowind;

/// Not everything of the profile could be read, or it lies elsewhere: says what became of it, and where the old files are. When there are two states
/// of it, the player chooses one.
public sealed class OldFilesPopup : Component
{
    const float Width = 660, Height = 310, ButtonRow = 72;

    public Text description = null!, place = null!;
    public SceneObject okButton = null!;
    public StateChoice choice = null!;

    RectTransform box = null!, plate = null!;

    public static OldFilesPopup Build(Transform screen) => Window<OldFilesPopup>(screen, new(Width, Height), (popup, box) =>
    {
        popup.box = box;
        PopupTitle(box, "UiOldFiles");
        popup.description = Box(box, "Text", new(580, 80), new(0, -76), Anchor.Top).Sentence("", 19, align: TextAlign.Centre);
        popup.description.Wraps = true;
        popup.plate = Box(box, "Place", new(600, 50), new(0, 26 + ButtonRow), Anchor.Bottom);
        popup.plate.Picture(null, Night);
        popup.place = Cover(popup.plate, "Words", 12, 2, 12, 2).Sentence("", 15, Amber, TextAlign.Centre);
        (popup.place.Plain, popup.place.Wraps, popup.place.Fits) = (true, true, true);
        popup.okButton = PressButton(box, "UiOk", new(180, 54), popup.Close, new(0, 26), Anchor.Bottom, ButtonKind.Primary).GoesBack().Object;
        popup.choice = StateChoice.Build(box, new(0, -166), popup.Close);
        popup.choice.Object.Active = false;
    });

    public void Open(string sentence, string folder, ElsewhereNews? question = null)
    {
        (description.Value, place.Value) = (sentence, folder);
        if (question != null) choice.Show(question);
        if (choice.Object.Active != (question != null)) MakeRoom(question != null);
        Object.Active = true;
    }

    /// The two states have buttons of their own.
    void MakeRoom(bool forChoice)
    {
        (okButton.Active, choice.Object.Active) = (!forChoice, forChoice);
        box.SizeDelta = new(Width, forChoice ? Height + StateChoice.Height - ButtonRow : Height);
        plate.Anchored += new Vector2(0, forChoice ? -ButtonRow : ButtonRow);
    }

    void Close() => Object.Active = false;
}
