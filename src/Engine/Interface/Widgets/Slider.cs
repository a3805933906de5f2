namespace Ferrowind.Engine.Interface;

/// A value between two ends, set by dragging along the element.
public sealed class Slider : Widget
{
    float min, max = 1, value;
    Image? filling;
    RectTransform? handle;

    public event Action<float>? Changed;

    public float Min
    {
        get => min;
        set
        {
            min = value;
            Value = this.value;
            ShowValue();
        }
    }

    public float Max
    {
        get => max;
        set
        {
            max = value;
            Value = this.value;
            ShowValue();
        }
    }

    /// Never leaves the two ends: set those first.
    public float Value
    {
        get => value;
        set
        {
            float wanted = Whole ? MathF.Round(value) : value;
            wanted = Math.Max(min, Math.Min(max, wanted));
            if (wanted == this.value || float.IsNaN(wanted)) return;
            this.value = wanted;
            ShowValue();
            World.Log.Raise(Changed, wanted, this);
        }
    }

    /// Only whole numbers.
    public bool Whole { get; set; }

    /// An image with a fill, and a knob that hangs on the element: both follow the value.
    public Image? Filling
    {
        get => filling;
        set
        {
            filling = value;
            ShowValue();
        }
    }

    public RectTransform? Handle
    {
        get => handle;
        set
        {
            handle = value;
            ShowValue();
        }
    }

    internal override bool KeepsDrag => true;

    private protected override void Press(Pointer p) => MoveTo(p.Position);
    private protected override void Drag(Pointer p) => MoveTo(p.Position);

    void MoveTo(Vector2 point)
    {
        var place = (RectTransform)Transform;
        var area = place.Rect;
        if (area.Width > 0 && World.Screen.PointOn(place, point) is { } on) Value = min + (max - min) * Math.Clamp((on.X - area.X) / area.Width, 0, 1);
    }

    void ShowValue()
    {
        float part = max > min ? (value - min) / (max - min) : 0;
        if (filling != null) filling.FillAmount = part;
        if (handle == null) return;
        handle.AnchorMin = handle.AnchorMin with { X = part };
        handle.AnchorMax = handle.AnchorMax with { X = part };
    }
}
