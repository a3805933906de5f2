using static Ferrowind.Engine.Interface.Elements;
using static Ferrowind.Skin;

namespace Ferrowind;

/// Shows in its light what a gift has brought.
public abstract class GiftPopup : Component
{
    const string Sound = "Level Up";
    const float RisingSeconds = 0.45f, Depth = 150;

    static readonly Vector2 giftPlace = new(0, 156), gunSize = new(640, 300), thingSize = new(230);

    public Image giftImage = null!;
    public Text textMessage = null!, hint = null!;

    SceneObject lights = null!, front = null!;
    RectTransform gift = null!;
    Image sunburst = null!, halo = null!;
    FlashAnimation flash = null!;

    protected Present Present { get; private set; }

    public void Close() => Object.Active = false;

    protected void BuildLights(RectTransform stage)
    {
        var place = Cover(stage, "Lights");
        lights = place.Object;
        sunburst = Sunburst(place, 1500, Sky, giftPlace);
        halo = Halo(place, 700, Sky, giftPlace);
    }

    /// Gives the place for the buttons, which show together with the gift.
    protected RectTransform BuildGift(RectTransform stage)
    {
        gift = Box(stage, "Gift", thingSize, giftPlace);
        giftImage = gift.Picture(null);
        giftImage.Fit = ImageFit.Whole;
        var place = Cover(stage, "Front");
        front = place.Object;
        Glints(place, new(680, 260), giftPlace);
        flash = Flash(stage, gift, 760, giftPlace);
        (flash.callOnEnable, flash.animationStartTime) = (false, 0);
        textMessage = Box(place, "Name", new(1000, 74), new(0, -178)).Headline("", 72, align: TextAlign.Centre);
        textMessage.Fits = true;
        hint = Box(place, "Time", new(700, 28), new(0, -226)).Sentence("", 20, Amber, TextAlign.Centre);
        return place;
    }

    /// Everything is ready, and hidden.
    protected void Wrap(Present present, Colour light)
    {
        Present = present;
        (textMessage.Value, hint.Value) = (present.Name, present.Hint);
        (sunburst.Colour, halo.Colour) = (light.WithAlpha(0.45f), light.WithAlpha(0.5f));
        lights.Active = front.Active = gift.Object.Active = false;
        gift.SizeDelta = present.Gun == null ? thingSize : gunSize;
        giftImage.Load(present.Picture);
    }

    /// It comes from below, where a crate may stand.
    protected void Reveal()
    {
        lights.Active = front.Active = gift.Object.Active = true;
        AudioManager.Instance.PlaySFX(Sound);
        flash.StartAnimation();
        gift.Anchored = giftPlace - new Vector2(0, Depth);
        Tweens.Anchored(gift, giftPlace, RisingSeconds).Ease(Ease.BackOut);
    }
}
