namespace Ferrowind.Engine.Interface;

/// Shows a part of content that is larger than itself: dragged, rolled by the wheel, or page by page, each child of the content being a page.
public sealed class ScrollView : Component, IPointerEvents
{
    const float WheelStep = 60, Friction = 5, SlowestGlide = 5, PageTime = 0.12f, DragPart = 0.2f;

    Vector2 position = new(0, 1);
    int page;
    [NotCopied] Momentum momentum; // of the content
    [NotCopied] bool isDragged, wasShown;
    [NotCopied] Vector2 dragged;

    public RectTransform? Content { get; set; }

    /// Which part shows, 0 to 1 on each axis: 0 is the left and the bottom, 1 the right and the top.
    public Vector2 Position
    {
        get => position;
        set
        {
            momentum = default;
            position = Vector2.Clamp(value, Vector2.Zero, Vector2.One);
            Place();
        }
    }

    /// Always comes to rest with a whole page in the middle.
    public bool Pages { get; set; }

    /// The page shown, or on its way. Set while the view is hidden, it is there when it appears.
    public int Page
    {
        get => page;
        set
        {
            page = Math.Clamp(value, 0, Math.Max(0, PageCount - 1));
            if (!wasShown) Position = PagePosition(page);
        }
    }

    public int PageCount
    {
        get
        {
            int count = 0;
            for (int i = 0; i < (Content?.Count ?? 0); i++)
                if (Content![i].Object.Active) count++;
            return count;
        }
    }

    /// Follows the position: the knob of a scroll bar, which hangs on its groove and is as long as the shown part.
    public RectTransform? Bar { get; set; }

    RectTransform View => (RectTransform)Transform;

    /// How far the content can move.
    Vector2 Way => Content == null ? Vector2.Zero
        : Pages ? new(MathF.Abs(PageMiddle(PageCount - 1) - PageMiddle(0)), 0)
        : Vector2.Max(Vector2.Zero, Content.Size - View.Size);

    void IPointerEvents.OnPointerDown(Pointer p) => (isDragged, dragged, momentum) = (true, Vector2.Zero, default);

    void IPointerEvents.OnPointerDrag(Pointer p)
    {
        Move(p.Moved);
        dragged += p.Moved;
        momentum.Drag(p.Moved);
    }

    void IPointerEvents.OnPointerUp(Pointer p)
    {
        isDragged = false;
        momentum.LetGo(Time.Delta);
        if (!Pages) return;
        int nearest = NearestPage();
        bool isFlick = nearest == page && MathF.Abs(dragged.X) > View.Size.X * DragPart;
        page = Math.Clamp(isFlick ? page - MathF.Sign(dragged.X) : nearest, 0, Math.Max(0, PageCount - 1));
    }

    /// Notches of the wheel, up positive.
    internal void Roll(float notches)
    {
        if (Pages) Page -= MathF.Sign(notches);
        else if (Way.Y > 0) Move(new(0, -notches * WheelStep));
        else Move(new(notches * WheelStep, 0));
    }

    protected override void OnEnable()
    {
        if (Pages) Page = page;
        Place();
    }

    protected override void OnDisable() => (isDragged, wasShown, momentum) = (false, false, default);

    protected override void OnLateFrame()
    {
        if (!wasShown && Pages) Position = PagePosition(page); // the pages may have come after the view
        wasShown = true;
        if (isDragged) momentum.Hold(Time.Delta);
        else if (Pages) position = Vector2.Lerp(PagePosition(page), position, MathF.Exp(-Time.Delta / PageTime));
        else if (momentum.Speed.Length() > SlowestGlide) Move(momentum.Glide(Time.Delta, Friction));
        Place();
    }

    void Move(Vector2 by)
    {
        var way = Way;
        var part = new Vector2(way.X > 0 ? -by.X / way.X : 0, way.Y > 0 ? -by.Y / way.Y : 0);
        position = Vector2.Clamp(position + part, Vector2.Zero, Vector2.One);
        Place();
    }

    void Place()
    {
        if (Content == null) return;
        var (view, size, pivot) = (View.Rect, Content.Size, Content.Pivot);
        var hidden = Way;
        float left = Pages ? view.Centre.X - PageMiddle(0) - position.X * hidden.X : view.X - position.X * hidden.X;
        float top = view.Top + (1 - position.Y) * hidden.Y;
        var place = new Vector3(left + pivot.X * size.X, top - (1 - pivot.Y) * size.Y, 0);
        if (Content.LocalPosition != place) Content.LocalPosition = place;
        ShowBar(size, view);
    }

    void ShowBar(Vector2 size, Rect view)
    {
        if (Bar == null || size.Y <= 0) return;
        float shown = Math.Min(1, view.Height / size.Y), from = position.Y * (1 - shown);
        Bar.Object.Active = shown < 1;
        (Bar.AnchorMin, Bar.AnchorMax) = (new(0, from), new(1, from + shown));
    }

    /// From the content's left edge.
    float PageMiddle(int number)
    {
        for (int i = 0; i < (Content?.Count ?? 0); i++)
            if (Content![i].Object.Active && number-- == 0 && Content[i] is RectTransform child)
                return child.LocalPosition.X + child.Rect.Centre.X * child.LocalScale.X - Content.Rect.X;
        return 0;
    }

    Vector2 PagePosition(int number) => new(Way.X > 0 ? (PageMiddle(number) - PageMiddle(0)) / Way.X : 0, 1);

    int NearestPage()
    {
        int nearest = 0;
        for (int i = 1; i < PageCount; i++)
            if (MathF.Abs(PagePosition(i).X - position.X) < MathF.Abs(PagePosition(nearest).X - position.X)) nearest = i;
        return nearest;
    }
}
