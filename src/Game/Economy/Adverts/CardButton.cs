using static Ferrowind.Skin;

namespace Ferrowind;

/// Gives something for watching a card. Until that can be had again, the button tells how long it takes.
public sealed class CardButton : Component
{
    /// The tag of what it gives.
    public string place = "";

    Button button = null!;
    Text label = null!;
    int shown = -1;

    public static Button Build(RectTransform parent, string place, Vector2 size, Action watch, Vector2 at = default, Vector2? on = null)
    {
        var button = PressButton(parent, "UiWatch", size, watch, at, on, ButtonKind.Good, "view");
        button.Object.Add<CardButton>(card => (card.place, card.button, card.label) = (place, button, button.Object.GetBelow<Text>(hidden: true)!));
        return button;
    }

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
        Paint(Object.Get<SinkingFace>()!, seconds == 0 ? ButtonKind.Good : ButtonKind.Plain);
        if (seconds == 0) label.Value = World.Texts.Translate("UiWatch");
        else Utility.SetTimeInText(seconds, label);
    }
}
