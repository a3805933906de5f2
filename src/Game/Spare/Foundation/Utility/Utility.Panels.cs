namespace Ferrowind;

public static partial class Utility
{
    const float SelectionSeconds = 0.3f, BesideTheEdge = 0.2f;

    public static void EnablePanelInUiByScale(SceneObject panel, Action? onStartAction, Action? onCompleteAction, float time, Ease easeType)
    {
        panel.Transform.LocalScale = Vector3.Zero;
        panel.Active = true;
        onStartAction?.Invoke();
        panel.World.Tweens.Scale(panel.Transform, Vector3.One, time).Ease(easeType).OnEnd(() => onCompleteAction?.Invoke());
    }

    public static void DisablePanelFromUIByScale(SceneObject panel, Action? onStartAction, Action? onCompleteAction, float time, Ease easeType)
    {
        onStartAction?.Invoke();
        panel.World.Tweens.Scale(panel.Transform, Vector3.Zero, time).Ease(easeType).OnEnd(() =>
        {
            panel.Active = false;
            onCompleteAction?.Invoke();
        });
    }

    /// Swells and shrinks for ever.
    public static IEnumerator<Wait> ScaleRectTransform(RectTransform rectTransform, float from, float to, float timeForOneCycle, Ease tweenType) =>
        ScaleRectTransform(rectTransform, new Vector2(from), new Vector2(to), timeForOneCycle, tweenType);

    public static void ToggleSliderSelection(SceneObject? nextSelection, ref SceneObject? currentSelection, IButtonAnimation buttonAnimation,
        Action? beforeToggleAction = null, Action? afterToggleAction = null)
    {
        if (nextSelection == null) return;
        if (currentSelection != null && currentSelection != nextSelection) buttonAnimation.ScaleDown(currentSelection, Ease.QuadOut, SelectionSeconds);
        beforeToggleAction?.Invoke();
        currentSelection = nextSelection;
        afterToggleAction?.Invoke();
        buttonAnimation.ScaleUp(nextSelection, Ease.QuadOut, SelectionSeconds);
    }

    public static void GetItemInMaskAreaInScrollRect(Transform targetItem, ScrollView scrollView) =>
        scrollView.Position = scrollView.Position with { X = (float)targetItem.Index / scrollView.Content!.Count + BesideTheEdge };
}
