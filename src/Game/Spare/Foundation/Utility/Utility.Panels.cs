/*
 * Scales interface elements, moves a selection from one to another and scrolls to an item.
 */
namespace Ferrowind;

public static partial class Utility
{
    const float SelectionSeconds = 0.3f, BesideTheEdge = 0.2f;

    /// Swells and shrinks for ever.
    public static IEnumerator<Wait> ScaleRectTransform(RectTransform rectTransform, float from, float to, float timeForOneCycle, Ease tweenType) =>
        ScaleRectTransform(rectTransform, new Vector2(from), new Vector2(to), timeForOneCycle, tweenType);

    public static void ToggleSliderSelection(SceneObject? nextSelection, ref SceneObject? currentSelection, IButtonAnimation buttonAnimation,
        Action? beforeToggleAction = null, Action? afterToggleAction = null)
    {
        // Without a next selection the current one stays and no callback runs.
        if (nextSelection == null) return;
        // Choosing the selected object again doesn't shrink it first.
        if (currentSelection != null && currentSelection != nextSelection) buttonAnimation.ScaleDown(currentSelection, Ease.QuadOut, SelectionSeconds);
        beforeToggleAction?.Invoke();
        // Assigned between the callbacks, so the first still finds the old selection and the
        // second the new one.
        currentSelection = nextSelection;
        afterToggleAction?.Invoke();
        buttonAnimation.ScaleUp(nextSelection, Ease.QuadOut, SelectionSeconds);
    }

    /// <summary>
    /// Item 3 of 10 scrolls to 0.3 + 0.2 = 0.5. The cast prevents integer division.
    /// </summary>
    public static void GetItemInMaskAreaInScrollRect(Transform targetItem, ScrollView scrollView) =>
        scrollView.Position = scrollView.Position with { X = (float)targetItem.Index / scrollView.Content!.Count + BesideTheEdge };
}
