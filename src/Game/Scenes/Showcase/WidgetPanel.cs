using static Ferrowind.Engine.Interface.Elements;

namespace Ferrowind;

/// Every kind of widget. Tab shows and hides it, and frees the mouse with it.
sealed class WidgetPanel : Component
{
    const string Key = "Widgets";
    const float Width = 300, RowHeight = 36;

    static readonly Colour night = new(0.09f, 0.13f, 0.18f, 0.85f), steel = new(0.24f, 0.3f, 0.41f), amber = new(1, 0.71f, 0.18f);
    static readonly string[] lights = ["Afternoon", "Overcast", "Night"];
    static readonly float[] strengths = [1.4f, 0.6f, 0.1f];

    public SceneObject? panel;

    static Light Sun => World.Current.Scenes.First<Light>()!;

    public static void Build(RectTransform screen)
    {
        Box(screen, "Help", new(620, 24), new(20, 14), Anchor.BottomLeft)
            .Words("WASD and mouse   Space jumps   Left button shoots   G throws   Tab: widgets", 16).Shadow = TextShadow.Below;

        var box = Box(screen, "Panel", new(Width, 440), new(-20, -20), Anchor.TopRight);
        box.Surface(colour: night);
        box.Object.Add<FreesCursor>();
        var rows = Cover(box, "Rows").Column(gap: 10, margin: new(16));
        Row(rows, "Title").Words("WIDGETS", 32, font: "BebasNeue");
        Fill(Row(rows, "Button"), steel).Presses(() => World.Current.Adverts.Show(AdvertKind.Rewarded));
        Cover(rows[rows.Count - 1], "Label").Words("SHOW A CARD", 22, align: TextAlign.Centre, font: "BebasNeue");
        Row(rows, "Slider").With<Slider>((slider, row) =>
        {
            Fill(row, steel);
            slider.Filling = Cover(row, "Filling").Picture(null, amber);
            slider.Filling.Fill = FillKind.Horizontal;
            slider.Value = 0.5f;
            slider.Changed += value => World.Current.Atmosphere.FogEnd = 100 + 800 * value;
        });
        Row(rows, "Toggle").With<Toggle>((toggle, row) =>
        {
            Fill(row, steel);
            toggle.Mark = Box(row, "Mark", new(18), new(9, 0), Anchor.Left).Picture(null, amber).Object;
            Cover(row, "Label", left: 40).Words("Shadows of the sun", 16);
            toggle.Value = true;
            toggle.Changed += on => Sun.Enabled = on;
        });
        Row(rows, "Name").With<InputField>((field, row) =>
        {
            Fill(row, steel);
            field.Text = Cover(row, "Text", left: 10).Words("", 16);
            field.Hint = Cover(row, "Hint", left: 10).Words("Type your name", 16, new(1, 1, 1, 0.5f));
        });
        var letters = Box(rows, "List", new(0, 120)).Scrolls(out _).Column(gap: 4);
        foreach (var soldier in new[] { "Ranger", "Viper", "Nomad", "Frost", "Hazard", "Raven", "Rook", "Coral" })
        {
            var row = Row(letters, soldier);
            row.Surface(colour: steel);
            Cover(row, "Label", left: 10).Words(soldier, 16);
        }
        // The last one, so that its list opens over the others.
        Row(rows, "Choice").With<Dropdown>((choice, row) =>
        {
            Fill(row, steel);
            choice.Caption = Cover(row, "Caption", left: 10).Words("", 16);
            var list = Box(row, "List", new(Width - 32, 0), new(0, RowHeight), Anchor.Bottom).Column();
            list.Pivot = Anchor.Bottom;
            list.Surface(colour: night);
            var sample = Row(list, "Option");
            sample.Surface(colour: steel);
            sample.Object.Add<Button>();
            Cover(sample, "Text", left: 10).Words("", 16);
            sample.Object.Active = list.Object.Active = false;
            (choice.List, choice.Options) = (list.Object, lights);
            choice.Changed += value => Sun.Intensity = strengths[value];
        });

        World.Current.Input.Bind(Key, Engine.Input.Key.Tab);
        Box(screen, Key, new(1)).With<ButtonControl>((control, key) =>
        {
            control.Button = Key;
            key.Object.Add<ControlKey>(k => k.Control = Key);
            key.Object.Add<WidgetPanel>(p => p.panel = box.Object);
        });
        box.Object.Active = false;
    }

    protected override void OnFrame()
    {
        if (panel != null && Input.Pressed(Key)) panel.Active = !panel.Active;
    }

    static RectTransform Row(Transform rows, string name) => Box(rows, name, new(0, RowHeight));

    static RectTransform Fill(RectTransform element, Colour colour)
    {
        element.Surface(colour: colour);
        return element;
    }
}
