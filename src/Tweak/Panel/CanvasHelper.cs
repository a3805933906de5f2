/*
 * Pages through the other children of its parent, which OnCreate collects once, so they must be
 * there before it runs. The three buttons change showAll or firstButtonIndex and then call
 * UpdateButtons, which alone decides which controls are active and where they stand.
 */
namespace Ostrikan;

/// Shows the controls beside it a group at a time, in a column below its button.
public sealed class CanvasHelper : Component
{
    const float Aside = 0.55f, FirstBelow = 1.55f;

    public bool showAll;
    public Button showHideButton = null!, next = null!, prev = null!;
    public int numberOfButtonsInGroup = 5;

    readonly List<SceneObject> buttons = [];
    int firstButtonIndex;

    protected override void OnCreate()
    {
        var parent = Transform.Parent!;
        for (int i = 0; i < parent.Count; i++)
            if (parent[i] != Transform) buttons.Add(parent[i].Object);
        foreach (var button in buttons)
        {
            button.Active = true; // so that it is made before it is asked for its value
            button.Active = false;
        }
        showHideButton.Clicked += FlipShow;
        next.Clicked += NextGroup;
        prev.Clicked += PrevGroup;
    }

    protected override void OnStart()
    {
        // FlipShow turns showAll over again, so this first turn leaves the configured value
        // standing while the display is brought into line with it.
        showAll = !showAll;
        FlipShow();
    }

    public void FlipShow()
    {
        showAll = !showAll;
        next.Object.Active = prev.Object.Active = showAll;
        UpdateButtons();
    }

    public void NextGroup()
    {
        // It moves only if a control remains to be shown there: 12 controls in groups of 5 begin
        // at 0, 5 and 10, and the last group holds two.
        if (firstButtonIndex + numberOfButtonsInGroup < buttons.Count) firstButtonIndex += numberOfButtonsInGroup;
        UpdateButtons();
    }

    public void PrevGroup()
    {
        firstButtonIndex = Math.Max(0, firstButtonIndex - numberOfButtonsInGroup);
        UpdateButtons();
    }

    public void UpdateButtons()
    {
        var size = ((RectTransform)showHideButton.Transform).Size;
        for (int i = 0; i < buttons.Count; i++)
        {
            int place = i - firstButtonIndex;
            buttons[i].Active = showAll && place >= 0 && place < numberOfButtonsInGroup;
            // Measured in sizes of the show button, with y negative downwards: at a height of 36,
            // place 0 lies at -55.8 and place 1 at -91.8.
            if (buttons[i].Active) ((RectTransform)buttons[i].Transform).Anchored = new(Aside * size.X, -(FirstBelow + place) * size.Y);
        }
    }
}
