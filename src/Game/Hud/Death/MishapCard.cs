using static Ferrowind.Engine.Interface.Elements;
using static Ferrowind.Glass;
using static Ferrowind.Skin;

namespace Ferrowind;

/// Tells the dead what it was, when it was nobody.
public sealed class MishapCard : Component
{
    const float Height = 64, PictureWidth = 110;

    Image picture = null!;
    Text cause = null!;

    public static MishapCard Build(RectTransform screen, Vector2 at)
    {
        var place = Veil(screen, nameof(MishapCard), new(360, Height), at, Anchor.Top);
        place.Object.Active = false;
        return place.With<MishapCard>((card, _) =>
        {
            card.picture = Box(place, "Picture", new(PictureWidth, 46), new(6, 0), Anchor.Left).Picture(null);
            card.picture.Fit = ImageFit.Whole;
            card.cause = Cover(place, "Cause", left: PictureWidth, right: 20).Headline("", 30, Amber);
            card.cause.Fits = true;
        });
    }

    public void Show(Mishap mishap)
    {
        picture.Sprite = GunStatusShower.GetGunWhiteImage((int)mishap);
        cause.Value = World.Current.Texts.Translate($"UiMishap{mishap}");
        Object.Active = true;
    }
}
