namespace Ferrowind;

/// Lets the player arrange the match display: empty frames lie over the real one, which follows them at once.
public sealed class CustomHUDPanel : Component
{
    readonly Stack<HudPlace?[]> before = new();

    object? changing;
    bool showsDisplay;

    public event Action<SceneObject>? uiItemClicked;
    public event Action? resetToDefault;

    static MainMenuManager Hub => MainMenuManager.Instance;
    static HudLayout Layout => Hub.inGamePlayui.layout;

    HudPlace?[] Places => [.. Layout.groups.Select(group => group.Place)];

    /// In the menus there is no display yet: it shows in their place.
    public void Open()
    {
        showsDisplay = GameManager.Instance == null;
        if (showsDisplay) ShowDisplay(true);
        Layout.BeginChange();
        Object.Active = true;
    }

    public void Close() => Object.Active = false;

    protected override void OnDisable()
    {
        Layout.Save();
        before.Clear();
        if (showsDisplay) ShowDisplay(false);
        showsDisplay = false;
    }

    /// Who dies meanwhile wants to see other things. And a window of another shape may have no room for these places, which are kept for the old one.
    protected override void OnFrame()
    {
        if (!Hub.inGamePlayui.Object.ActiveInHierarchy || !Layout.IsShown) Close();
    }

    public void UiItemClicked(SceneObject uiItem)
    {
        changing = null;
        uiItemClicked?.Invoke(uiItem);
    }

    public void OnResetButtonClicked()
    {
        Remember(this);
        resetToDefault?.Invoke();
        Layout.Show();
    }

    /// All changes by the same hand in a row are one step back.
    public void Remember(object by)
    {
        if (by == changing) return;
        changing = by;
        before.Push(Places);
    }

    public void Undo()
    {
        var now = Places;
        while (before.TryPop(out var last))
        {
            if (last.SequenceEqual(now)) continue;
            for (int i = 0; i < last.Length; i++) Layout.groups[i].Place = last[i];
            break;
        }
        Layout.Show();
        UiItemClicked(Object); // no frame is chosen any more
    }

    static void ShowDisplay(bool shows)
    {
        Hub.inGamePlayui.portrait.Sprite = InGamePlayUi.FaceOf(DataManager.Instance.GetEquippedPlayerId());
        Hub.inGamePlayui.Object.Active = shows;
        Hub.screens.Alpha = shows ? 0 : 1;
    }
}
