/*
 * Builds the hidden page on which the player arranges the display: a box of tools, and for each
 * group a frame with a slider. Everything is wired to one CustomHUDPanel, whose Open shows the
 * page. The controllers made here do the moving and sizing later on.
 */
using static Ferrowind.Engine.Interface.Elements;
using static Ferrowind.Skin;

namespace Ferrowind;

/// The frames, and what one does with them in the middle, where no group may lie.
static class LayoutScreen
{
    const float Edge = 2, SliderHeight = 18, Knob = 26;

    /// <summary>
    /// The box of tools fits the space that HudLayout.IsFree keeps clear around the sight, 300 wide
    /// as well. On a screen 720 high the box spans 210 to 510, and the clear space 176 to 511. A
    /// larger box could cover groups and their frames.
    /// </summary>
    static readonly Vector2 tools = new(300, 300), button = new(244, 46);

    public static CustomHUDPanel Build(RectTransform popups, HudLayout layout)
    {
        var cover = Cover(popups, nameof(CustomHUDPanel));
        cover.Surface(colour: Night.WithAlpha(0.25f));
        cover.Object.Add<FreesCursor>();
        cover.Object.Add<Blocks>();
        cover.Object.Add<Page>();
        cover.Object.Active = false;
        return cover.With<CustomHUDPanel>((panel, _) =>
        {
            Tools(cover, panel);
            // Sliders aren't children of their frames, because the controller places both in
            // coordinates of the screen.
            var (frames, sliders) = (Cover(cover, "Frames"), Cover(cover, "Sliders"));
            // A group that joins the layout after this gets no frame.
            foreach (var group in layout.groups) Frame(frames, sliders, panel, group);
        });
    }

    static void Tools(RectTransform cover, CustomHUDPanel panel)
    {
        var box = Panel(cover, "Tools", tools);
        PopupTitle(box, "UiHudLayout");
        Box(box, "Hint", new(250, 50), new(0, -66), Anchor.Top).Sentence("UiHudLayoutHint", 14, Quiet, TextAlign.Centre).Wraps = true;
        // The buttons stand 54 apart, which leaves 8 between them at a height of 46.
        PressButton(box, "UiUndo", button, panel.Undo, new(0, 132), Anchor.Bottom, sign: "back");
        PressButton(box, "UiResetLayout", button, panel.OnResetButtonClicked, new(0, 78), Anchor.Bottom, sign: "reload");
        // Closing is enough, as the panel saves the layout whenever it is disabled.
        PressButton(box, "UiDone", button, panel.Close, new(0, 24), Anchor.Bottom, ButtonKind.Primary, "tick").GoesBack();
    }

    static void Frame(RectTransform frames, RectTransform sliders, CustomHUDPanel panel, CustomHUDObjectSetter group)
    {
        // The controller sets place and size in each late frame, counted from the lower left
        // corner of the screen, so the anchor must stay there.
        var frame = Box(frames, group.elementName, new(100), default, Anchor.BottomLeft);
        var face = frame.Surface();
        Image[] edges = [Side(Anchor.BottomLeft, Anchor.BottomRight), Side(Anchor.TopLeft, Anchor.TopRight), Side(Anchor.BottomLeft, Anchor.TopLeft),
            Side(Anchor.BottomRight, Anchor.TopRight)];
        var name = Cover(frame, "Name", 4, 0, 4).Sentence(group.elementName, 16, align: TextAlign.Centre);
        (name.Fits, name.Bold, name.Shadow) = (true, true, Glass.Rim);
        frame.Object.Add<CustomHUDObjectController>(control =>
        {
            (control.panel, control.group, control.scaleSlider) = (panel, group, Slider(sliders, group.elementName));
            (control.face, control.edges, control.caption) = (face, edges, name);
        });

        // Anchored to two corners, an edge stretches with the frame by itself. On a frame 66 wide
        // the lower one spans 66 by 0, and the added 2 makes it 68 by 2.
        Image Side(Vector2 from, Vector2 to)
        {
            var edge = Cover(frame, "Edge");
            (edge.AnchorMin, edge.AnchorMax, edge.SizeDelta) = (from, to, new(Edge));
            return edge.Picture(null);
        }
    }

    static Slider Slider(RectTransform sliders, string name)
    {
        var rail = Box(sliders, name + "Size", new(160, SliderHeight), default, Anchor.BottomLeft);
        rail.Surface(colour: Night);
        var filling = Cover(rail, "Filling", 2, 2, 2, 2).Picture(null, Amber);
        filling.Fill = FillKind.Horizontal;
        var knob = Box(rail, "Knob", new(Knob * 0.5f, Knob));
        knob.Picture(null, Paper);
        // These are the limits that HudPlace.IsSound checks on loading, so a size chosen here
        // isn't rejected later.
        return rail.Object.Add<Slider>(slider =>
            (slider.Min, slider.Max, slider.Value, slider.Filling, slider.Handle) = (HudPlace.Smallest, HudPlace.Largest, 1, filling, knob));
    }
}
