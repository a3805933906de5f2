namespace Ferrowind.Engine.Interface;

/// Puts the children of an element in lines, as words on a page: one in a line makes a column, all in one line a row, several a grid.
/// Hidden ones take no room; texts that wrap become as tall as their lines.
public sealed class Flow : Component
{
    /// Children in a line; 0: all.
    public int PerLine { get; set; } = 1;

    public Vector2 Gap { get; set; }

    /// Free room around the children: left, bottom, right, top.
    public Vector4 Margin { get; set; }

    /// The element becomes as large as its children need, in the directions in which it isn't stretched between anchors.
    public bool FitsChildren { get; set; }

    /// Makes the children as wide as a line; for columns.
    public bool Stretches { get; set; }

    protected override void OnEnable() => Arrange();
    protected override void OnLateFrame() => Arrange();

    /// Needed only by those who read places in the frame in which they changed the children.
    public void Arrange()
    {
        var place = (RectTransform)Transform;
        float x = Margin.X, y = Margin.W, lineHeight = 0, right = 0, bottom = y;
        int inLine = 0;
        for (int i = 0; i < place.Count; i++)
        {
            if (place[i] is not RectTransform { Object.Active: true } child) continue;
            if (PerLine > 0 && inLine == PerLine) (x, y, lineHeight, inLine) = (Margin.X, y + lineHeight + Gap.Y, 0, 0);
            Measure(child);
            Put(child, x, y);
            x += child.SizeDelta.X + Gap.X;
            lineHeight = Math.Max(lineHeight, child.SizeDelta.Y);
            (right, bottom) = (Math.Max(right, x - Gap.X), Math.Max(bottom, y + lineHeight));
            inLine++;
        }
        if (FitsChildren) Fit(place, new(right + Margin.Z, bottom + Margin.Y));
    }

    /// Hangs the child on the upper edge; only then its width is known, and with it the height of what is in it.
    void Measure(RectTransform child)
    {
        child.AnchorMin = Anchor.TopLeft;
        child.AnchorMax = Stretches ? Anchor.TopRight : Anchor.TopLeft;
        if (Stretches) child.SizeDelta = child.SizeDelta with { X = -Margin.X - Margin.Z };
        child.Object.Get<Flow>()?.Arrange();
        if (child.Object.Get<Text>() is { Wraps: true } text) child.SizeDelta = child.SizeDelta with { Y = text.NaturalSize.Y };
    }

    /// X and y: the distance of the child's top left corner from that of the element.
    void Put(RectTransform child, float x, float y)
    {
        float left = Stretches ? Margin.X * (1 - child.Pivot.X) - Margin.Z * child.Pivot.X : x + child.Pivot.X * child.SizeDelta.X;
        child.Anchored = new(left, -y - (1 - child.Pivot.Y) * child.SizeDelta.Y);
    }

    void Fit(RectTransform place, Vector2 needed)
    {
        if (Stretches || place.AnchorMin.X != place.AnchorMax.X) needed.X = place.SizeDelta.X;
        if (place.AnchorMin.Y != place.AnchorMax.Y) needed.Y = place.SizeDelta.Y;
        place.SizeDelta = needed;
    }
}
