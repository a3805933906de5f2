/*
 * Hides the news panel, by its back button or directly.
 */
namespace Ferrowind;

public sealed partial class NewsFeedPanel
{
    public void BackButton() => OnDisableUI();
    public void OnDisableUI() => Object.Active = false;
}
