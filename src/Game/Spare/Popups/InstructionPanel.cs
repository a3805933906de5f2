namespace Ferrowind;

/// Explains something, and grows and shrinks as it comes and goes.
public sealed class InstructionPanel : Component
{
    const float Seconds = 0.2f;

    public Image borderImage = null!;

    public void EnableUI() => EnableInUI(null);
    public void EnableInUI(Action? action) => Utility.EnablePanelInUiByScale(Object, null, action, Seconds, Ease.BackOut);
    public void OkButtonClicked() => DisableFromUI(null);
    public void DisableFromUI(Action? action) => Utility.DisablePanelFromUIByScale(Object, null, action, Seconds, Ease.BackOut);

    protected override void OnEnable() => MainMenuManager.Instance.LoadSprite(borderImage, "boxstock");
    protected override void OnDisable() => MainMenuManager.Instance.UnloadResourceImage(borderImage);
}
