namespace Ferrowind;

/// Where the groups of the match display lie. A layout from another screen that loses or covers something on this one rests, and the usual one shows.
public sealed class HudLayout : Component
{
    // What keeps its place: the sight with the prompts below it, and the buttons beside the map
    const float SightWidth = 300, SightBottom = 176, SightAbove = 151;
    static readonly Rect buttons = new(174, -182, 36, 166);

    public readonly List<CustomHUDObjectSetter> groups = [];

    Vector2 shownOn;

    /// The player's own layout fits this screen.
    public bool IsShown { get; private set; }

    Vector2 ScreenSize => new(World.Screen.Width, World.Screen.Height);

    protected override void OnCreate()
    {
        foreach (var group in groups) group.LoadAndAssign();
    }

    protected override void OnEnable() => Show();

    protected override void OnFrame()
    {
        if (shownOn != ScreenSize) Show();
    }

    public void Show()
    {
        shownOn = ScreenSize;
        foreach (var group in groups) group.Show();
        IsShown = groups.TrueForAll(group => group.IsOnScreen() && IsFree(group));
        if (IsShown) return;
        foreach (var group in groups) group.ShowUsual();
    }

    /// What the player changes begins with what he sees.
    public void BeginChange()
    {
        if (IsShown) return;
        foreach (var group in groups) group.Place = null;
        Show();
    }

    public void Save()
    {
        using var _ = World.Saves.Together();
        foreach (var group in groups) group.Save();
    }

    /// Nothing else lies there.
    public bool IsFree(CustomHUDObjectSetter group)
    {
        var covered = group.Covers;
        if (Meet(covered, buttons with { Y = buttons.Y + ScreenSize.Y })) return false;
        if (Meet(covered, new((ScreenSize.X - SightWidth) / 2, SightBottom, SightWidth, ScreenSize.Y / 2 + SightAbove - SightBottom))) return false;
        foreach (var other in groups)
            if (other != group && Meet(covered, other.Covers)) return false;
        return true;
    }

    static bool Meet(Rect one, Rect other) => one.X < other.Right && other.X < one.Right && one.Y < other.Top && other.Y < one.Top;
}
