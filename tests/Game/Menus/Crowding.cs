using Ferrowind.Engine.Interface;

namespace Ferrowind.Tests;

/// Finds what lies on something else: controls, words and signs that share a place, though neither belongs to the other.
static class Crowding
{
    const float Touch = 2; // neighbours may meet
    const float LargestSign = 50;
    const float LetterHeight = 0.7f; // of a line

    sealed record Part(Component What, Rect Area, Page? Page)
    {
        public string Name => What is Text text ? $"\"{text.Value}\"" : What.Object.Name;
    }

    public static IEnumerable<string> Find(SceneObject screens)
    {
        Part[] parts = [.. screens.GetAllBelow<Component>().Where(part => Matters(part) && IsSeen(part))
            .Select(part => new Part(part, Seen(part), part.Object.GetAbove<Page>())).Where(part => part.Area is { Width: > Touch, Height: > Touch })];
        for (int i = 0; i < parts.Length; i++)
            for (int j = i + 1; j < parts.Length; j++)
                if (Meet(parts[i], parts[j])) yield return $"{parts[i].Name} and {parts[j].Name}";
    }

    /// Larger pictures lie behind what belongs to them, and halos shine on it.
    static bool Matters(Component part) => part is Widget and not Slider { Interactable: false } or Text { Value.Length: > 0 }
        or Image { Sprite: not null, Object.Name: not "Halo", Element.Size: { X: <= LargestSign, Y: <= LargestSign } };

    static bool Meet(Part one, Part other)
    {
        if (one.What is Image && other.What is not Button || other.What is Image && one.What is not Button) return false; // pictures are made of pictures
        if (one.Page != other.Page || IsWithin(one, other) || IsWithin(other, one)) return false;
        var (a, b) = (one.Area, other.Area);
        return MathF.Min(a.Right, b.Right) - MathF.Max(a.X, b.X) > Touch && MathF.Min(a.Top, b.Top) - MathF.Max(a.Y, b.Y) > Touch;
    }

    /// Part of it, or drawn onto it on purpose.
    static bool IsWithin(Part inner, Part outer)
    {
        if (outer.What is not Widget) return false;
        var (place, around) = ((RectTransform)inner.What.Transform, (RectTransform)outer.What.Transform);
        return place.IsWithin(around) || inner.What is not Button && DrawOrder.Compare(place, around) > 0
            && inner.Area.X >= outer.Area.X && inner.Area.Right <= outer.Area.Right && inner.Area.Y >= outer.Area.Y && inner.Area.Top <= outer.Area.Top;
    }

    static bool IsSeen(Component part) =>
        part.IsRunning && Reach.IsShown(part.Object) && !Reach.IsBlocked(part.Object) && (part is not Text text || text.Colour.A > 0);

    /// What lists cut off is not there.
    static Rect Seen(Component part)
    {
        var place = (RectTransform)part.Transform;
        var area = OnScreen(place, part is Text text ? Letters(text, place.Rect) : place.Rect);
        for (var above = place.Parent as RectTransform; above is not null; above = above.Parent as RectTransform)
            if (above.Object.Get<Image>() is { Masks: true }) area = Common(area, OnScreen(above, above.Rect));
        return area;
    }

    static Rect Letters(Text text, Rect room)
    {
        var size = Vector2.Min(text.NaturalSize, new(room.Width, room.Height));
        float free = room.Width - size.X, height = size.Y * LetterHeight;
        return new(room.X + (text.Align == TextAlign.Left ? 0 : text.Align == TextAlign.Right ? free : free / 2), room.Centre.Y - height / 2, size.X, height);
    }

    static Rect OnScreen(RectTransform place, Rect area)
    {
        var (low, high) = (place.ToWorld(new(area.X, area.Y, 0)), place.ToWorld(new(area.Right, area.Top, 0)));
        return new(low.X, low.Y, high.X - low.X, high.Y - low.Y);
    }

    static Rect Common(Rect a, Rect b)
    {
        var (x, y) = (MathF.Max(a.X, b.X), MathF.Max(a.Y, b.Y));
        return new(x, y, MathF.Min(a.Right, b.Right) - x, MathF.Min(a.Top, b.Top) - y);
    }
}
