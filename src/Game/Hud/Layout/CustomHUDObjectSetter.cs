namespace Ferrowind;

/// A group of the match display that the player may move and size. Its place is kept for the right hand: left-handed players see the mirror image.
public class CustomHUDObjectSetter : Component
{
    const float Edge = 8;
    const string Position = "Position", Scale = "Scale", Screen = "Screen";

    /// Also the term of its name.
    public string elementName = "";

    /// All that it ever covers, and with it what opens from it for a moment; both seen from its pivot.
    public Rect area, room;

    public bool changesSides;

    Vector2 usualAnchor, usualPlace, pivot;

    /// None: where it always was.
    public HudPlace? Place { get; set; }

    /// As it shows.
    public float Size { get; private set; } = 1;

    /// On the present screen.
    public Rect Covers => At(area, pivot, Size);

    protected RectTransform Element => (RectTransform)Transform;

    Vector2 ScreenSize => new(World.Screen.Width, World.Screen.Height);
    bool IsMirrored => changesSides && InGamePlayUi.Instance.IsLeftHanded;

    public void RememberUsualPlace() => (usualAnchor, usualPlace) = (Element.AnchorMin, Element.Anchored);

    public void LoadAndAssign()
    {
        var store = DataManager.Instance;
        if (!store.ExistsData(elementName + Position, false)) return;
        var (middle, screen) = (store.LoadData<Vector3>(elementName + Position, false), store.LoadData<Vector3>(elementName + Screen, false));
        var saved = new HudPlace(new(middle.X, middle.Y), new(screen.X, screen.Y), store.LoadData<float>(elementName + Scale, false));
        if (saved.IsSound) Place = saved;
    }

    public void Save()
    {
        var store = DataManager.Instance;
        if (Place is { } place)
        {
            store.SaveData(new Vector3(place.Middle, 0), elementName + Position, false);
            store.SaveData(new Vector3(place.Screen, 0), elementName + Screen, false);
            store.SaveData(place.Scale, elementName + Scale, false);
        }
        else
            foreach (string part in new[] { Position, Screen, Scale }) store.DeleteData(elementName + part, false);
    }

    /// Brings it so near to this point of the screen that nothing of it is lost.
    public void Put(Vector2 middle, float scale)
    {
        var needed = At(room, middle - Faced(area).Centre * scale, scale);
        var (edge, far) = (new Vector2(Edge), ScreenSize - new Vector2(Edge));
        middle += Vector2.Max(Vector2.Zero, edge - new Vector2(needed.X, needed.Y)) + Vector2.Min(Vector2.Zero, far - new Vector2(needed.Right, needed.Top));
        Place = new(ForRightHand(middle), ScreenSize, scale);
        Show();
    }

    public void Show()
    {
        if (Place is { } place) ShowAt(ForRightHand(place.On(ScreenSize)) - Faced(area).Centre * place.Scale, place.Scale);
        else ShowUsual();
    }

    public void ShowUsual()
    {
        var (anchor, at) = IsMirrored ? (usualAnchor with { X = 1 - usualAnchor.X }, usualPlace with { X = -usualPlace.X }) : (usualAnchor, usualPlace);
        ShowAt(anchor * ScreenSize + at, 1);
    }

    public bool IsOnScreen()
    {
        var needed = At(room, pivot, Size);
        return needed.X >= -1 && needed.Y >= -1 && needed.Right <= ScreenSize.X + 1 && needed.Top <= ScreenSize.Y + 1;
    }

    /// Its pivot comes to this point of the screen.
    protected virtual void Move(Vector2 pivot, float scale)
    {
        (Element.AnchorMin, Element.AnchorMax, Element.Anchored) = (Anchor.BottomLeft, Anchor.BottomLeft, pivot);
        Element.LocalScale = new(scale);
    }

    void ShowAt(Vector2 place, float scale)
    {
        (pivot, Size) = (place, scale);
        Move(place, scale);
    }

    /// Mirroring twice changes nothing, so this leads there and back.
    Vector2 ForRightHand(Vector2 point) => IsMirrored ? point with { X = ScreenSize.X - point.X } : point;

    Rect Faced(Rect part) => IsMirrored ? part with { X = -part.Right } : part;

    Rect At(Rect part, Vector2 place, float scale)
    {
        var faced = Faced(part);
        return new(place.X + faced.X * scale, place.Y + faced.Y * scale, faced.Width * scale, faced.Height * scale);
    }
}
