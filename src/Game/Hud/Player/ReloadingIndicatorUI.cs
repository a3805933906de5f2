namespace Ferrowind;

/// A ring that fills while the gun reloads.
public sealed class ReloadingIndicatorUI : Component
{
    public Image reloadFillImage = null!;
    public Canvas canvas = null!;

    float seconds, passed;

    protected override void OnFrame()
    {
        if (!canvas.Enabled) return;
        passed += Time.Delta;
        reloadFillImage.FillAmount = passed / seconds;
        if (passed >= seconds) StopReloadingAnimation();
    }

    public void StartReloading(float time)
    {
        (seconds, passed) = (time, 0);
        reloadFillImage.FillAmount = 0;
        canvas.Enabled = time > 0;
    }

    public void StopReloadingAnimation() => canvas.Enabled = false;
    public void OnLocalPlayerDied() => StopReloadingAnimation();
}
