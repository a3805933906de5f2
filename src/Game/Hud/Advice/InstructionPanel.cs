using static Ferrowind.Engine.Interface.Elements;
using static Ferrowind.Skin;

namespace Ferrowind;

/// Explains something, and grows and shrinks as it comes and goes. Who dies meanwhile doesn't find it again in his next life.
public sealed class InstructionPanel : Component
{
    const float Seconds = 0.2f, Edge = 16, BelowFeed = 200, Inset = 14;

    static readonly Vector2 size = new(262, 104);

    public Text title = null!, text = null!;

    /// Beside the fight, where those who fell stand above it.
    public static InstructionPanel Build(RectTransform display) =>
        Glass.Veil(display, nameof(InstructionPanel), size, new(-Edge, -BelowFeed), Anchor.TopRight).With<InstructionPanel>((panel, box) =>
        {
            box.Object.Active = false;
            Cover(box, "borderImage").Picture(null, Amber).Load("boxstock");
            panel.title = Box(box, "Title", new(size.X - 2 * Inset, 28), new(0, -8), Anchor.Top).Headline("", 24, Amber);
            panel.text = Cover(box, "Text", Inset, 8, Inset, 38).Sentence("", 15);
            (panel.text.Wraps, panel.text.Stands) = (true, TextHeight.Top);
        });

    public void EnableUI() => EnableInUI(null);
    public void EnableInUI(Action? action)
    {
        Tweens.CancelAll(Object); // it may just be going
        Utility.EnablePanelInUiByScale(Object, null, action, Seconds, Ease.BackOut);
    }

    public void OkButtonClicked() => DisableFromUI(null);
    public void DisableFromUI(Action? action) => Utility.DisablePanelFromUIByScale(Object, null, action, Seconds, Ease.BackOut);

    protected override void OnDisable()
    {
        Tweens.CancelAll(Object);
        Object.Active = false;
    }
}
