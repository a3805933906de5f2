using System.Globalization;
using static Ferrowind.Engine.Interface.Elements;
using static Ferrowind.Skin;

namespace Ferrowind;

/// The price at the right end of a button. The button shines only for those who can pay it; the others read how much they lack.
public sealed class PriceLabel : Component
{
    const float WideFrom = 250;

    Image currency = null!;
    Text number = null!;
    Text? note;
    SinkingFace face = null!;
    ButtonKind kind;

    public static PriceLabel Add(Button button, ButtonKind kind, bool hasNote = false) => button.Object.Add<PriceLabel>(label =>
    {
        var size = ((RectTransform)button.Transform).SizeDelta;
        bool isWide = size.X > WideFrom;
        var place = Box(Utility.GetChildOfName(button.Transform, "Content")!.Transform, "Price", new(isWide ? 134 : 88, size.Y), default, Anchor.Right);
        (label.face, label.kind) = (button.Object.Get<SinkingFace>()!, kind);
        label.currency = Box(place, "Currency", new(isWide ? 42 : 30), default, Anchor.Left).Picture(null);
        label.number = Cover(place, "Number", left: isWide ? 50 : 36, right: 8).Headline("", size.Y * (isWide ? 0.5f : 0.56f));
        label.number.Fits = true;
        if (hasNote) label.note = Note(button);
    });

    /// The promise says what one gets for the price.
    public void Show(Money price, string promise = "")
    {
        var profile = DataManager.Instance.Gamedata;
        var (picture, amount, owned) = price.Diamonds > 0 ? (Constants.Diamond, price.Diamonds, profile.Diamond)
            : price.Gold > 0 ? (Constants.Gold, price.Gold, profile.Gold) : (Constants.MaxCash, price.Cash, profile.Cash);
        bool suffices = owned >= amount;
        currency.Sprite = Assets.Load<Sprite>(picture);
        number.Value = Grouped(amount);
        number.Colour = suffices ? Paper : Red;
        Paint(face, suffices ? kind : ButtonKind.Plain);
        if (note != null) note.Value = suffices ? promise : $"{Grouped(amount - owned)} {World.Texts.Translate("UiMissing")}";
    }

    static string Grouped(int amount) => amount.ToString("N0", CultureInfo.InvariantCulture);
}
