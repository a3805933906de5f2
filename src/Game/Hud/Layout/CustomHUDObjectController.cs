/*
 * Turns pointer and slider input into places of one group, and draws the frame wherever the group
 * then lies. A press records an undo step, a drag moves the group even over others, and only the
 * release takes back a place that isn't free. The slider is stricter and takes back each refused
 * size at once. Choosing goes through the panel's event, so that one frame lights up and the rest
 * go dark.
 */
namespace Ferrowind;

/// The frame over one group of the display: dragging it moves the group, the slider above it sizes it. What would cover something goes back.
public sealed class CustomHUDObjectController : Component, IPointerEvents
{
    const float yDelta = 20, SliderRoom = 40;

    static readonly Colour resting = Skin.Night.WithAlpha(0.6f), chosen = Skin.Amber.WithAlpha(0.08f), refused = Skin.Red.WithAlpha(0.55f);

    public CustomHUDPanel panel = null!;
    public CustomHUDObjectSetter group = null!;
    public Slider scaleSlider = null!;
    public Image face = null!;
    public Image[] edges = [];

    /// Hides while the group is in hand, so that one sees it as it will look.
    public Text caption = null!;

    Vector2 grip;

    static HudLayout Layout => InGamePlayUi.Instance.layout;

    protected override void OnCreate()
    {
        panel.uiItemClicked += OnUiItemClicked;
        panel.resetToDefault += OnResetToDefault;
        scaleSlider.Changed += OnScaleSliderChanged;
    }

    protected override void OnEnable() => Choose(false);

    protected override void OnLateFrame()
    {
        var (element, covered) = ((RectTransform)Transform, group.Covers);
        (element.Anchored, element.SizeDelta) = (covered.Centre, new(covered.Width, covered.Height));
        if (scaleSlider.Object.Active) RePositionSlider();
    }

    void IPointerEvents.OnPointerDown(Pointer p)
    {
        // This comes before Remember: it clears the panel's note of who changed last, so each new
        // drag gets its own undo step.
        panel.UiItemClicked(Object);
        panel.Remember(this);
        // Keeps the group from jumping to the pointer: with its centre at 200 and the press at 190
        // the grip is 10, and a drag to 250 puts the centre at 260.
        grip = group.Covers.Centre - p.Position;
    }

    void IPointerEvents.OnPointerDrag(Pointer p)
    {
        group.Put(p.Position + grip, group.Size);
        face.Colour = Layout.IsFree(group) ? chosen : refused;
        scaleSlider.Object.Active = false;
    }

    void IPointerEvents.OnPointerUp(Pointer p)
    {
        if (!Layout.IsFree(group)) panel.Undo();
        // Undo ends by unchoosing every frame, so choosing this one has to come last.
        Choose(true);
    }

    void OnUiItemClicked(SceneObject uiItem) => Choose(uiItem == Object);

    void OnResetToDefault()
    {
        // This moves nothing yet; the panel calls Layout.Show once all groups have forgotten their
        // places.
        group.Place = null;
        Choose(false);
    }

    void OnScaleSliderChanged(float scale)
    {
        if (scale == group.Size) return;
        var before = group.Place;
        // Slider changes in a row share one undo step, since the slider itself is named as the
        // hand behind them.
        panel.Remember(scaleSlider);
        group.Put(group.Covers.Centre, scale);
        if (Layout.IsFree(group)) return;
        // Put would turn a null place, the usual one, into a fixed one, so the old value is set
        // back and shown instead.
        group.Place = before;
        group.Show();
        scaleSlider.Value = group.Size;
    }

    void Choose(bool isChosen)
    {
        face.Colour = isChosen ? chosen : resting;
        foreach (var edge in edges) edge.Colour = isChosen ? Skin.Amber : Skin.Quiet;
        caption.Object.Active = !isChosen;
        scaleSlider.Object.Active = isChosen;
        scaleSlider.Value = group.Size;
    }

    /// Just above the frame, or below it where the screen ends.
    void RePositionSlider()
    {
        var (slider, covered) = ((RectTransform)scaleSlider.Transform, group.Covers);
        float half = slider.SizeDelta.X / 2, y = covered.Top + yDelta;
        // On a screen 1080 high a group with its top at 1030 gives y = 1050; 1050 + 40 is too
        // high, so the slider goes 20 below the group's lower edge.
        slider.Anchored = new(Math.Clamp(covered.Centre.X, half, World.Screen.Width - half), y + SliderRoom > World.Screen.Height ? covered.Y - yDelta : y);
    }
}
