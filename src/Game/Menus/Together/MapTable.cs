using static Ferrowind.Engine.Interface.Elements;
using static Ferrowind.Skin;

namespace Ferrowind;

/// What the pages of matches with others lie on: the map of a city at night.
static class MapTable
{
    public static readonly Vector2 page = new(1208, 506);

    const float FromMiddle = -5;

    /// For a page that is hidden until it is opened.
    public static RectTransform Hidden<T>(RectTransform all)
    {
        var place = Cover(all, typeof(T).Name);
        place.Object.Active = false;
        place.Object.Add<StaysHidden>();
        return place;
    }

    /// Gives the place for what is on the page.
    public static RectTransform Page(RectTransform place, out Image map)
    {
        Cover(place, "Wall").Surface(colour: Night);
        map = Cover(place, "Background").Picture(null, Colour.White.WithAlpha(0.8f));
        map.Fit = ImageFit.Cut;
        ShadeTop(place, 260, 0.9f);
        ShadeBottom(place, 140, 0.6f);
        return Box(place, "Page", page, new(0, FromMiddle));
    }
}
