using static Ferrowind.Engine.Interface.Elements;
using static Ferrowind.Skin;

namespace Ferrowind;

static class SettingsWindow
{
    const float Width = 560, RowsTop = 78, RowHeight = 40, RowGap = 4, LinksHeight = 34, LinksBottom = 100, Gap = 6;
    const int Steps = 10;

    static readonly string[] regions = ["ASIA", "EUROPE", "USA"];

    public static SettingScript Build(Transform screen) => Window<SettingScript>(screen, new(Width, 0), (settings, box) =>
    {
        settings.Object.Get<Page>()!.isForMatch = true;
        PopupTitle(box, "UiSettings");
        var rows = Cover(box, "Rows", 36, 0, 36, RowsTop).Column(RowGap);
        var (sound, leftHand, autoFire) = (Row(rows, "UiSound"), Row(rows, "UiLeftHand"), Row(rows, "UiAutoFire"));
        settings.switches =
        [
            Switch(sound, () => SettingScript.Kept.sfxOn, settings.SoundOnOffPressed),
            Switch(leftHand, () => SettingScript.Kept.leftHandControls, settings.LeftHandModePressed),
            Switch(autoFire, () => SettingScript.AutoFires, settings.AutoFirePressed),
        ];
        settings.autoFireToggle = autoFire.Object;
        settings.layoutButton =
            PressButton(Row(rows, "UiHudLayoutRow"), "UiChange", new(150, 36), settings.OnLayoutButtonClicked, default, Anchor.Right, letters: 22);
        Box(Row(rows, "UiFillScreen"), "Key", new(150, RowHeight), default, Anchor.Right).Headline("", 24, Amber, TextAlign.Centre).Value = "F11";
        settings.levels =
        [
            Level(Row(rows, "UiSensitivity"), () => SettingScript.Kept.mouseSensitivity, value => SettingScript.Kept.mouseSensitivity = value),
            Level(Row(rows, "UiMusic"), () => (int)SettingScript.Kept.musicVolume, settings.SetMusic),
        ];
        settings.sharedFolder = Line(Row(rows, "UiSharedFolder"), "UiSharedFolderHint");
        settings.regionSelectDropdown = Choice(Row(rows, "UiRegion"), regions);

        var links = Box(box, "Links", new(0, LinksHeight), new(0, LinksBottom), Anchor.Bottom).Row(gap: 8);
        foreach (var (term, address) in GameLinks.Instance.InSettings)
            PressButton(links, term, new(78, LinksHeight), () => GameLinks.Open(address), letters: 18);
        float foot = LinksBottom + Gap + (links.Count > 0 ? LinksHeight : 0);
        box.SizeDelta = new(Width, RowsTop + rows.Count * (RowHeight + RowGap) + foot);
        PressButton(box, "UiSave", new(200, 56), settings.SaveButtonPressed, new(0, 26), Anchor.Bottom, ButtonKind.Primary).GoesBack();
    }, waits: false);

    static RectTransform Row(RectTransform rows, string term)
    {
        var row = Box(rows, term, new(0, RowHeight));
        Cover(row, "Label").Sentence(term, 18);
        return row;
    }

    /// To type in; long texts slide.
    static InputField Line(RectTransform row, string hint) => Box(row, "Line", new(250, 34), default, Anchor.Right).With<InputField>((field, box) =>
    {
        field.Limit = 1000;
        box.Surface(null, Steel);
        var inside = Cover(box, "Inside", 10, 0, 10, 0);
        inside.Object.Add<Image>(image => (image.Shows, image.Masks, image.TakesPointer) = (false, true, false));
        field.Text = Cover(inside, "Text").Sentence("", 16);
        field.Hint = Cover(inside, "Hint").Sentence(hint, 16, Quiet);
        field.Caret = Box(inside, "Caret", new(2, 20));
        field.Caret.Picture(null, Amber);
    });

    public static SettingSwitch Switch(RectTransform row, Func<bool> isOn, Action pressed)
    {
        var place = Box(row, "Switch", new(76, 34), default, Anchor.Right);
        place.Surface(null, Colour.Clear);
        place.Clicks(pressed);
        return new(State("On", "tick", Green, 1), State("Off", "close", Steel, -1), isOn);

        Image State(string name, string sign, Colour colour, int side)
        {
            var state = Cover(place, name);
            var plate = state.Picture(null, colour);
            Box(state, "Knob", new(34, 28), new(side * 18, 0)).Picture(null, Night);
            Sign(state, sign, 20, new(side * 18, 0));
            return plate;
        }
    }

    static SettingLevel Level(RectTransform row, Func<float> kept, Action<float> keep)
    {
        var filling = Notched(Gauge(row, "Slider", new(170, 14), new(-102, 0), Anchor.Right), Steps);
        var frame = filling.Transform.Parent!.Object;
        frame.Get<Image>()!.TakesPointer = true;
        var slider = frame.Add<Slider>(s => (s.Whole, s.Max, s.Filling) = (true, Steps, filling));
        SignButton(row, "Less", "previous", 34, () => slider.Value--, new(-280, 0), Anchor.Right);
        SignButton(row, "More", "next", 34, () => slider.Value++, new(-60, 0), Anchor.Right);
        return new(slider, Box(row, "Value", new(56, RowHeight), default, Anchor.Right).Headline("", 24, align: TextAlign.Right), kept, keep);
    }
}
