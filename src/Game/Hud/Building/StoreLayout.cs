using static Ferrowind.Engine.Interface.Elements;
using static Ferrowind.Glass;

namespace Ferrowind;

/// All weapons in the middle of the screen. The mouse is free as long as they show; what one held is blue, and a click takes another.
static class StoreLayout
{
    const int Guns = 4;
    const float Width = 132, Height = 74, Gap = 8;

    public static void Toggle(InGamePlayUi hud)
    {
        if (hud.gunsStoreBG.Enabled) Close(hud);
        else
        {
            hud.OnGunButtonClicked();
            hud.explosionPickupUi.OnExplosiveButtonClicked();
        }
    }

    public static void Build(InGamePlayUi hud, RectTransform display, Consumable[] explosives)
    {
        int widest = Math.Max(Guns, explosives.Length);
        var selector = hud.explosionPickupUi;
        var store = Veil(display, "gunsStoreBG", new(widest * (Width + Gap) + Gap, 2 * (Height + Gap) + Gap));
        store.Object.Get<Image>()!.TakesPointer = true;
        store.Object.Add<FreesCursor>();
        hud.gunsStoreBG = store.Object.Add<Canvas>(canvas => canvas.Enabled = false);
        var lower = Cover(store, "explosiveStoreBg", bottom: Gap, top: Height + 2 * Gap);
        selector.explosiveStoreBg = lower.Object.Add<Canvas>(canvas => canvas.Enabled = false);
        store.Object.Add<PointerZone>(zone =>
        {
            zone.Left += () => Close(hud);
            zone.PressedOutside += () => Close(hud);
        });

        hud.gunsButtons = new Image[Guns];
        for (int i = 0; i < Guns; i++)
        {
            int place = i;
            var gun = Place(store, place, () => hud.HighlightGun(place));
            hud.gunsButtons[i] = Cover(gun, "Gun", 8, 8, 8, 8).Picture(null);
            hud.gunsButtons[i].Fit = ImageFit.Whole;
        }
        (selector.storeButtons, selector.explosiveItemCount) = (new Image[explosives.Length], new Text[explosives.Length]);
        for (int i = 0; i < explosives.Length; i++)
        {
            int place = i;
            var explosive = Place(lower, place, () => selector.HighlightExplosive(place));
            selector.storeButtons[i] = Skin.Sign(explosive, explosives[i].Sign, 40);
            selector.explosiveItemCount[i] = ControlsLayout.Count(explosive);
        }

        RectTransform Place(RectTransform row, int number, Action marks)
        {
            var place = Veil(row, "Place", new(Width, Height), new(Gap + number * (Width + Gap), -Gap), Anchor.TopLeft);
            place.Object.Get<Image>()!.TakesPointer = true;
            place.Presses(() =>
            {
                marks();
                Close(hud);
            });
            return place;
        }
    }

    static void Close(InGamePlayUi hud)
    {
        hud.OnGunOuterClickedMethod();
        hud.explosionPickupUi.OnOuterClickedMethod();
    }
}
