/*
 * Builds a panel in code that RunOnKey can connect to bindings. The constructor makes the column
 * and its pager; Call, Number, Switch, Choice and Line each add a row beside the pager, fill in
 * the fields of its component and return the row's object for a UiButton. The component sits on
 * that very object, because Connect looks for it there. CanvasHelper gathers the rows in its
 * OnCreate and places them, so they must be added before that.
 */
using static Ferrowind.Engine.Interface.Elements;

namespace Ostrikan;

/// Builds a panel: one button that shows and hides it, and below it the controls. Each carries the name that is given to it.
public sealed class TweakColumn
{
    const float Width = 300, Height = 36, Margin = 15, Letters = 16, SmallSize = 30;

    /// The controls stand a little in from the corner that they count from.
    const float Inwards = Width * 0.05f;

    static readonly Colour night = new(0.06f, 0.09f, 0.14f, 0.88f), steel = new(0.24f, 0.3f, 0.41f), paper = new(0.95f, 0.96f, 0.98f);

    readonly RectTransform column;

    /// Its upper left corner lies so far from that of the screen.
    public TweakColumn(string title, Vector2 at = default, int group = 8)
    {
        // Y is negated because at counts downwards. Inwards is taken off here and given back to
        // the pager: for at = (0, 0) the column's x is 15 - 15 = 0 and the pager stands 15 further
        // in.
        column = Box(FullScreen(title, order: 50), "Column", new(Width, Height), new(at.X + Margin - Inwards, -at.Y - Margin), Anchor.TopLeft);
        var pager = Box(column, "Pager", new(Width, Height), new(Inwards, 0), Anchor.TopLeft);
        Pager = pager.Object.Add<CanvasHelper>(helper =>
        {
            helper.numberOfButtonsInGroup = group;
            // CanvasHelper measures the column in sizes of this button, so changing its size moves
            // the rows too.
            helper.showHideButton = Press(Cover(pager, "Show"), title);
            helper.next = Press(Box(pager, "Next", new(SmallSize), new(-3, 0), Anchor.Right), ">");
            // At -30 - 6 = -36, against -3 for Next; both are 30 wide, so a gap of 3 is left.
            helper.prev = Press(Box(pager, "Previous", new(SmallSize), new(-SmallSize - 6, 0), Anchor.Right), "<");
            helper.next.Object.Add<FreesCursor>(); // it shows as long as the controls do
        });
    }

    public CanvasHelper Pager { get; }

    /// Calls something.
    public SceneObject Call(string name)
    {
        var row = Row(name);
        // The row itself becomes the button, and its label is final, since Connect sets no name on
        // a plain button.
        Press(row, name);
        return row.Object;
    }

    public SceneObject Number(string name, float step) => Row(name).With<InputFieldWithButtons>((number, row) =>
    {
        number.valueChangeOnPress = step;
        // The label is empty until Connect passes the object's name to SetName; Switch and Line
        // rely on this too.
        number.txtName = Label(row);
        number.decrease = Press(Box(row, "Less", new(SmallSize), new(-116, 0), Anchor.Right), "-");
        number.input = Field(Box(row, "Field", new(76, SmallSize), new(-36, 0), Anchor.Right));
        number.increase = Press(Box(row, "More", new(SmallSize), new(-3, 0), Anchor.Right), "+");
    }).Object;

    public SceneObject Switch(string name) => Row(name).With<BoolButton>((flag, row) =>
    {
        flag.txtName = Label(row);
        flag.boolValueButton = Press(Box(row, "Value", new(SmallSize), new(-74, 0), Anchor.Right), "");
        flag.callBackButton = Press(Box(row, "Set", new(64, SmallSize), new(-3, 0), Anchor.Right), "SET");
    }).Object;

    public SceneObject Choice<T>(string name) where T : Enum => Row(name).With<EnumButton>((choice, row) =>
    {
        // EnumButton looks the type up by this text when it is created.
        choice.enumName = typeof(T).FullName!;
        // The label stays empty here because EnumButton writes the current value into it.
        choice.callBackButton = Press(row, "");
    }).Object;

    public SceneObject Line(string name) => Row(name).With<InputString>((line, row) =>
    {
        line.txtName = Label(row);
        line.input = Field(Box(row, "Field", new(150, SmallSize), new(-3, 0), Anchor.Right));
    }).Object;

    RectTransform Row(string name)
    {
        // The rows are spaced by the show button's height of 36, so a height of 34 leaves a gap of
        // 2. The position is provisional: UpdateButtons sets it when the row is shown.
        var row = Box(column, name, new(Width, Height - 2), default, Anchor.TopLeft);
        row.Surface(colour: night);
        return row;
    }

    static Text Label(RectTransform row) => Cover(row, "Name", left: 10).Words("", Letters, paper);

    static Button Press(RectTransform place, string label)
    {
        // A place that has a surface keeps it, so whole rows used as buttons stay dark while small
        // buttons turn steel.
        if (place.Object.Get<Graphic>() == null) place.Surface(colour: steel);
        Cover(place, "Label").Words(label, Letters, paper, TextAlign.Centre);
        // The action is empty because the components subscribe to Clicked themselves.
        return place.Presses(() => { });
    }

    static InputField Field(RectTransform place) => place.With<InputField>((field, box) =>
    {
        box.Surface(colour: steel);
        field.Text = Cover(box, "Text", left: 8).Words("", Letters, paper);
    });
}
