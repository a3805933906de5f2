using static Ferrowind.Engine.Interface.Elements;
using static Ferrowind.Skin;

namespace Ferrowind;

/// Three places for stars, of which the first ones shine.
public sealed class StarRow : Component
{
    const int Places = 3;
    const float Step = 1.04f;

    readonly Image[] stars = new Image[Places];

    public static StarRow Build(Transform parent, float size, Vector2 at = default, Vector2? on = null) =>
        Box(parent, nameof(StarRow), new(size * (1 + (Places - 1) * Step), size), at, on).With<StarRow>((row, place) =>
        {
            for (int i = 0; i < Places; i++) row.stars[i] = Box(place, "Star", new(size), new(i * size * Step, 0), Anchor.Left).Picture(null);
        });

    public void Show(int shining)
    {
        for (int i = 0; i < Places; i++)
            (stars[i].Sprite, stars[i].Colour) = i < shining ? (Lasting(Constants.Exp), Colour.White) : (SignOf("booster"), Steel.WithAlpha(0.7f));
    }
}
