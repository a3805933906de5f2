using static Ferrowind.Engine.Interface.Elements;
using static Ferrowind.Glass;
using static Ferrowind.Skin;

namespace Ferrowind;

/// What the training puts on the screen: a short instruction with its key, and the arrow to the next target.
static class TutorialScreen
{
    const string Mouse = "UiMouse", Legs = Constants.CnVerticalInputString, Trigger = Constants.CnFireInputString;
    const int BelowDisplay = -1; // the options of the match lie over it
    const int Noted = 9; // the longest way
    const float Top = -96, PointerWidth = 92, KeySize = 42, KeyGap = 6, Margin = 18, ArrowSize = 44, SideArrow = 84, SecondsToSkip = 0.6f;

    static readonly Vector2 panelSize = new(660, 82), noteSize = new(660, 40), markSize = new(22, 4), buttonSize = new(240, 60);

    /// What moves on each panel, and the control whose keys stand there.
    static readonly (Action<RectTransform> Pointer, string Control)[] steps =
    [
        (TutorialPointers.Swipe, Mouse), (TutorialPointers.Aim, ""), (TutorialPointers.Walk, Legs), (TutorialPointers.Swipe, Mouse),
        (TutorialPointers.Press, "ArrowObj"), (TutorialPointers.Choose, Constants.CnThrowSoundwaveInputString), (TutorialPointers.Throw, "MainExplosionButton"),
        (TutorialPointers.Walk, Legs),
        (TutorialPointers.Press, "crateMenu"), (TutorialPointers.Walk, Legs), (TutorialPointers.Aim, Trigger),
    ];

    public static TutorialPanels Build(TutorialControls controls, out TutorialTargetArrow arrow)
    {
        var screen = FullScreen("Training", BelowDisplay);
        var ui = Cover(screen, "tutorialUI");
        arrow = Arrow(screen, ui);
        return ui.With<TutorialPanels>((panels, _) =>
        {
            panels.tutorialUI = ui.Object.Add<CanvasGroup>(group => group.Alpha = 0);
            panels.tutorialSteps = [.. steps.Select((step, number) => Panel(ui, number, step.Pointer, step.Control))];
            panels.marks = [.. steps.Select((_, number) => Mark(ui, number - (steps.Length - 1) / 2f))];
            controls.fireBtn = FireHint((RectTransform)panels.tutorialSteps[1].Transform);
        });
    }

    /// What one reads during the flight, and the key that ends it when it is held.
    public static SceneObject Title(Action skip)
    {
        var title = FullScreen("Flight", BelowDisplay);
        ShadeBottom(title, 220, 0.8f);
        Box(title, "Name", new(600, 90), new(40, 30), Anchor.BottomLeft).Headline("UiTraining", 84, Amber);
        var hint = Veil(title, "skipFlight", new(200, 44), new(-40, 40), Anchor.BottomRight);
        var filling = Cover(hint, "Held").Picture(null, Amber.WithAlpha(0.45f));
        (filling.Fill, filling.FillAmount) = (FillKind.Horizontal, 0);
        Cover(hint, "Text", left: 76).Headline("UiSkipFlight", 26);
        KeyName(hint, Constants.JumpString, new(-61, 0), Anchor.Middle);
        hint.Presses(Constants.JumpString).Object.Add<LongPressEventTrigger>(press => (press.durationThreshold, press.filling) =
            (SecondsToSkip, filling)).onLongPress += skip;
        hint.OnKey("optionMenuButton", skip);
        title.Object.Active = false;
        return title.Object;
    }

    /// A button on the scoreboard.
    public static SceneObject Ask(string term, Vector2 at, Vector2 on, ButtonKind kind, string sign)
    {
        var screen = ((RectTransform)SceneObject.Element(term + "Screen", null).Transform).Fill();
        screen.Object.Active = false;
        screen.Object.Add<TutorialUIReference>(reference => reference.refrenceButton =
            PressButton(screen, term, buttonSize, static () => { }, at, on, kind, sign, letters: 30));
        return screen.Object;
    }

    static CanvasGroup Panel(RectTransform ui, int number, Action<RectTransform> pointer, string control)
    {
        var panel = Veil(ui, $"TutorialStep{number}", panelSize, new(0, Top), Anchor.Top);
        pointer(Box(panel, "Pointer", new(PointerWidth, panelSize.Y), default, Anchor.Left));
        float right = Margin;
        foreach (var key in KeysOf(control).Reverse()) right += KeyTop(panel, key, right) + KeyGap;
        Cover(panel, "Text", left: PointerWidth + 4, right: right + KeyGap).Headline($"TutorialStep{number}", 34).Fits = true;
        if (number == Noted) Note(panel, "TutorialAutoFire");
        panel.Object.Active = false;
        return panel.Object.Add<CanvasGroup>(group => group.Alpha = 0);
    }

    /// Good to know, below the instruction.
    static void Note(RectTransform panel, string term)
    {
        var note = Veil(panel, term, noteSize, new(0, -panelSize.Y - 24), Anchor.Top);
        Cover(note, "Text", Margin, 0, Margin).Sentence(term, 17, align: TextAlign.Centre).Fits = true;
    }

    static Image Mark(RectTransform ui, float place) =>
        Box(ui, "Mark", markSize, new(place * (markSize.X + KeyGap), Top - panelSize.Y - 10), Anchor.Top).Picture(null, Paper);

    /// As they lie on the keyboard: of an axis the first one leads back or to the left. None stands for the mouse.
    static Key[] KeysOf(string control)
    {
        var input = World.Current.Input;
        if (control == Mouse) return [Key.None];
        if (control == Legs && input.Keys(Legs) is [var back, var ahead] && input.Keys(Constants.CnHorizontalInputString) is [var left, var right])
            return [ahead, left, back, right];
        return [.. input.Keys(control).Take(1)];
    }

    /// Looks like the key itself. Gives its width.
    static float KeyTop(RectTransform panel, Key key, float right)
    {
        string name = key == Key.None ? World.Current.Texts.Translate(Mouse) : World.Current.Input.Label(key);
        float width = name.Length == 1 ? KeySize : KeySize + 12 * (name.Length - 1);
        var top = Box(panel, "Key", new(width, KeySize), new(-right, 0), Anchor.Right);
        top.Picture(null, Steel);
        Cover(top, "Top", 2, 5, 2, 2).Picture(null, Paper);
        var words = Cover(top, "Name", bottom: 3).Words(name, 26, Night, TextAlign.Centre, Capitals);
        if (key != Key.None) words.Names(key);
        return width;
    }

    static SceneObject FireHint(RectTransform panel)
    {
        var hint = Lens(panel, "fireBtn", "fire", 58, Trigger, new(-Margin, 0), Anchor.Right, Trigger);
        hint.Object.Active = false;
        return hint.Object;
    }

    static TutorialTargetArrow Arrow(RectTransform screen, RectTransform ui) => Cover(ui, "Arrows").With<TutorialTargetArrow>((arrow, place) =>
    {
        arrow.canvasRectTransform = screen;
        arrow.targetPlayerArrow = Box(place, "targetPlayerArrow", new(ArrowSize));
        var sign = Sign(arrow.targetPlayerArrow, "playerArrow", ArrowSize, colour: Amber);
        arrow.tutorialArrowAnimation = arrow.targetPlayerArrow.Object.Add<TutorialArrowAnimation>(swing => swing.image = sign);
        arrow.targetPlayerOffScreenArrowLeft = Side("Left", Anchor.Left, 90, 24);
        arrow.targetPlayerOffScreenArrowRight = Side("Right", Anchor.Right, -90, -24);

        RectTransform Side(string name, Vector2 on, float turn, float edge)
        {
            var side = Box(place, "targetPlayerOffScreenArrow" + name, new(SideArrow), new(edge, 0), on);
            Halo(side, SideArrow * 2, Amber.WithAlpha(0.4f));
            var chevrons = new List<Image>();
            for (int i = 0; i < 3; i++)
            {
                var chevron = Sign(side, "hitArrow", SideArrow * 0.6f, new((i - 1) * MathF.Sign(-turn) * 22, 0), colour: Amber);
                chevron.Transform.LocalAngles = new(0, 0, turn);
                chevrons.Add(chevron);
            }
            side.Object.Add<TutorialGroundAnimation>(light => light.images = chevrons);
            side.Object.Active = false;
            return side;
        }
    });
}
