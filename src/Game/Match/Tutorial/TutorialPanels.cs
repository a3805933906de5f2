namespace Ferrowind;

/// Shows one instruction at a time, and how many there are.
public sealed class TutorialPanels : Component
{
    const float Fade = 0.5f;
    const int None = -1;

    /// All that the training itself puts on the screen.
    public CanvasGroup tutorialUI = null!;
    public CanvasGroup[] tutorialSteps = [];

    /// One below the panels for each.
    public Image[] marks = [];

    public int Shown { get; private set; } = None;

    /// Also when the one before was passed over.
    public void Show(int panel)
    {
        if (panel == Shown) return;
        foreach (var step in tutorialSteps)
        {
            Tweens.CancelAll(step.Object);
            (step.Alpha, step.Object.Active) = (0, false); // two sentences in one place can't be read
        }
        Shown = panel;
        var next = tutorialSteps[panel];
        next.Object.Active = true;
        Change(next, 1);
        for (int i = 0; i < marks.Length; i++) marks[i].Colour = i == panel ? Skin.Amber : i < panel ? Skin.Paper : Skin.Paper.WithAlpha(0.3f);
    }

    public void Hide()
    {
        if (Shown == None) return;
        var last = tutorialSteps[Shown];
        Shown = None;
        Change(last, 0).OnEnd(() => last.Object.Active = false);
    }

    Tween Change(CanvasGroup panel, float alpha)
    {
        Tweens.CancelAll(panel.Object);
        return Tweens.Alpha(panel, alpha, Fade);
    }
}
