/*
 * Switches the images of the loader on and off.
 */
namespace Ferrowind;

public sealed partial class LoadingPanel
{
    public void StartLoader() => SetLoaderImages(true);
    public void StopLoader() => SetLoaderImages(false);
}
