namespace Ferrowind.Engine.Interface;

/// What the player can see and use.
internal static class Reach
{
    /// Neither hidden nor on a canvas that is switched off. Invisible by its colour or its group is not hidden.
    public static bool IsShown(SceneObject element)
    {
        if (!element.ActiveInHierarchy) return false;
        for (var t = element.Transform; t is not null; t = t.Parent)
            if (t.Object.Get<Canvas>() is { Enabled: false }) return false;
        return true;
    }

    /// Neither the widget itself nor a group above it is switched to deaf.
    public static bool IsInteractable(SceneObject element)
    {
        if (element.Get<Widget>() is { Interactable: false }) return false;
        for (var t = element.Transform; t is not null; t = t.Parent)
        {
            if (t.Object.Get<CanvasGroup>() is not { IsRunning: true } group) continue;
            if (!group.Interactable) return false;
            if (group.IgnoresParents) break;
        }
        return true;
    }

    /// A popup or a loading screen that lets nothing through is drawn above it.
    public static bool IsBlocked(SceneObject element)
    {
        if (element.Transform is not RectTransform place) return false;
        foreach (var block in element.World.Input.Blocks)
            if (block.Transform is RectTransform above && !place.IsWithin(above) && DrawOrder.Compare(place, above) < 0 && IsShown(block.Object)) return true;
        return false;
    }

    public static bool IsUsable(SceneObject element) => !element.IsDestroyed && IsShown(element) && IsInteractable(element) && !IsBlocked(element);
}
