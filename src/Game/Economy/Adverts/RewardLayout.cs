using static Ferrowind.Engine.Interface.Elements;
using static Ferrowind.Skin;

namespace Ferrowind;

/// One kind of money in the reward popup, with its flash.
public sealed class RewardLayout : Component
{
    public Text title = null!, amount = null!;

    public static RewardLayout Build(RectTransform box, string picture)
    {
        var place = Cover(box, picture, bottom: 90);
        place.Object.Active = false;
        return place.With<RewardLayout>((layout, _) =>
        {
            layout.title = PopupTitle(place, "");
            layout.title.Transform.LocalPosition = new(0, 110, 0);
            var image = Box(place, "Picture", new(150), new(0, 14));
            image.Picture(Lasting(picture));
            layout.amount = Box(place, "Amount", new(360, 44), new(0, 8), Anchor.Bottom).Headline("", 40, Amber, TextAlign.Centre);
            Flash(place, image, 300, new(0, 14));
        });
    }

    public void Show(string text, bool isReceived)
    {
        title.Value = World.Texts.Translate(isReceived ? "UiReceived" : "UiThanksForWatching");
        amount.Value = text;
        Object.Active = true;
    }
}
