/*
 * Gives the display its HudLayout and makes each movable part a group of it, with rectangles
 * measured from the part's pivot. The area is what may not overlap other groups, while the room,
 * which is the area unless given, only has to stay on the screen. HudLayout.OnCreate loads places
 * just for groups already in its list, so they join inside the callback.
 */
namespace Ferrowind;

/// What of the match display can be moved. Keys press the controls, so they move in groups that one reads at a glance.
static class HudGroups
{
    const float Slot = 66, SlotsAbove = 122, BombsAbove = 112, Gap = 8, NameAbove = 18, KeyNames = 8;

    public static void Build(InGamePlayUi hud, RectTransform display, int bombs) => hud.layout = display.Object.Add<HudLayout>(layout =>
    {
        var slot = Around(new(Slot));
        // The width of all bomb slots but one, with gaps between them: for 4 bombs 3 * 74 - 8 =
        // 214.
        float otherBombs = (bombs - 1) * (Slot + Gap) - Gap;
        Join("HudLegs", hud.legs, Around(hud.legs.SizeDelta + new Vector2(0, KeyNames)));
        Join("HudHands", hud.reloadButton.Transform.Parent!, new(-300, -4, 300, 40));
        Join("HudGuns", hud.gunStatus.Transform, Around(new(352, Slot)));
        Join("HudBlades", hud.knifeObj[0].Transform.Parent!, slot, slot with { Height = Slot + SlotsAbove });
        Join("HudBombs", hud.explosionPickupUi.Transform, slot with { Height = Slot + NameAbove },
            new(-otherBombs / 2, -Slot / 2, otherBombs, Slot + BombsAbove));
        Join("HudMedkit", hud.addHealthButton.Transform, slot);
        Join("HudHealth", hud.portrait.Transform.Parent!.Parent!, Around(new(322, 70)));
        Join("HudClock", hud.killCountText.Transform.Parent!, new(-141, -73, 282, 106));
        Join("HudKills", hud.deadInformationPanel.Transform, new(-131, -164, 262, 164));
        Join("HudMissions", display.Object.GetBelow<MissionMenu>(hidden: true)!.Transform, new(0, -104, 252, 104));
        Join("HudChat", hud.chat.Transform, Around(((RectTransform)hud.chat.Transform).SizeDelta));
        // The map needs a setter of its own, because MapSetter hands the place to the map instead
        // of moving the element.
        Add(hud.minimap.Object.Add<MapSetter>(map => map.map = hud.minimap), "HudMap", Around(new(154)), null);

        void Join(string name, Transform group, Rect area, Rect? room = null) => Add(group.Object.Add<CustomHUDObjectSetter>(), name, area, room);

        // The name is also the key of the saved place, so a renamed group no longer finds what the
        // player stored.
        void Add(CustomHUDObjectSetter group, string name, Rect area, Rect? room)
        {
            (group.elementName, group.area, group.room) = (name, area, room ?? area);
            group.changesSides = hud.sides.Contains((RectTransform)group.Transform);
            // Has to happen before the group is first shown, since moving it overwrites the
            // anchors read here.
            group.RememberUsualPlace();
            layout.groups.Add(group);
        }
    });

    static Rect Around(Vector2 size) => new(-size.X / 2, -size.Y / 2, size.X, size.Y);
}
