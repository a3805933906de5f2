using static Ferrowind.Skin;

namespace Ferrowind;

/// Gives something for watching a card. Until that can be had again, the button tells how long it takes.
public sealed class CardButton : Component
{
    /// The tag of what it gives.
    public string place = "";

    Button button = null!;
    LocalizedText label = null!;
    string term = "";
    ButtonKind kind;
    int shown = -1;

    /// What the button says when a card can be watched.
    public string Term
    {
        set
        {
            if (value == term) return;
            (term, shown) = (value, -1);
            OnFrame();
        }
    }

    public static Button Build(RectTransform parent, string place, Vector2 size, Action watch, Vector2 at = default, Vector2? on = null) =>
        Add(PressButton(parent, "UiWatch", size, watch, at, on, sign: "view"), place, ButtonKind.Good).button;

    public static CardButton Add(Button button, string place, ButtonKind kind) => button.Object.Add<CardButton>(card =>
    {
        (card.place, card.kind, card.button) = (place, kind, button);
        card.label = button.Object.GetBelow<LocalizedText>(hidden: true)!;
        card.term = card.label.Term;
    });

    protected override void OnEnable()
    {
        shown = -1;
        OnFrame();
    }

    protected override void OnFrame()
    {
        int seconds = (int)Math.Ceiling(CardWaits.Instance.Left(place).TotalSeconds);
        if (seconds == shown) return;
        shown = seconds;
        button.Interactable = seconds == 0;
        Paint(Object.Get<SinkingFace>()!, seconds == 0 ? kind : ButtonKind.Plain);
        label.Term = seconds == 0 ? term : "";
        if (seconds > 0) Utility.SetTimeInText(seconds, label.Object.Get<Text>()!);
    }
}
