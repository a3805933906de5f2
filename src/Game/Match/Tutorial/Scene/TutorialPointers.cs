using static Ferrowind.Engine.Interface.Elements;
using static Ferrowind.Skin;

namespace Ferrowind;

/// The small moving pictures that show what to do without a word.
static class TutorialPointers
{
    const float Size = 44, Way = 18;

    public static void Swipe(RectTransform place)
    {
        var dot = Sign(place, "dot", 16, new(0, -24), colour: Amber);
        place.With<TutorialHandAnimation>((swipe, _) =>
            (swipe.image, swipe.thumbImage, swipe.startingPosition, swipe.destinationPosition) =
                (Sign(place, "pickup", Size, new(0, 4)), dot, new(-Way, 4, 0), new(Way, 4, 0)));
    }

    public static void Aim(RectTransform place) => place.With<TutorialCircleAnimation>((close, _) =>
    {
        Sign(place, "aim", Size);
        (close.circleImage, close.onlyCircleAnimation) = (Sign(place, "ring", Size * 1.5f, colour: Amber), true);
    });

    public static void Choose(RectTransform place) => place.With<TutorialCircleAnimation>((point, _) =>
    {
        Sign(place, "soundwave", Size, new(6, 6));
        point.circleImage = Sign(place, "ring", Size * 1.4f, new(6, 6), colour: Amber);
        point.circleImage.Object.Active = false;
        (point.handImage, point.handDestinationPosition) = (Sign(place, "pickup", Size * 0.6f, new(-24, -22)), new(8, -10, 0));
    });

    public static void Press(RectTransform place) => Pressed(place, "pickup");
    public static void Throw(RectTransform place) => Pressed(place, "soundwave");

    public static void Walk(RectTransform place) => place.With<TutorialDotArrowAnimation>((dots, _) =>
    {
        Sign(place, "run", Size, new(-14, 0));
        dots.image = [.. Enumerable.Range(0, 3).Select(number => Sign(place, "dot", 9, new(34, 16 - number * 16), colour: Amber))];
    });

    static void Pressed(RectTransform place, string sign) => place.With<TutorialExplosiveAnimation>((press, _) =>
    {
        press.circleImage = Sign(place, "ring", Size * 1.3f, colour: Amber);
        press.handImage = Sign(place, sign, Size);
        press.circleImage.Object.Active = false;
    });
}
