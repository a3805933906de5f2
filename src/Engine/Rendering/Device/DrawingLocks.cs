namespace Ferrowind.Engine.Rendering.Device;

/// Without a graphics card the driver's own threads draw the picture, part by part, and a lock belongs to each part. The driver frees it as soon as
/// the last thread has said "done", though that thread may only be about to unlock it, and then writes into memory that others use by now: a crash.
/// So the driver is made to take a lock where it would end it, which waits for that thread. Nothing is lost, as ending a lock does nothing on Linux.
internal static class DrawingLocks
{
    static readonly string[] drivers = ["_dri.so", "libgallium"];

    /// When the window is open: only then the driver is there, and has used its locks.
    public static void FreeOnlyUnlocked()
    {
        if (!OperatingSystem.IsLinux() || !GlDisplay.IsDrawnByProcessor) return;
        foreach (var driver in drivers.SelectMany(ImportTable.Find))
        {
            driver.Redirect("pthread_mutex_destroy", to: "pthread_mutex_lock");
            driver.Redirect("mtx_destroy", to: "mtx_lock");
        }
    }
}
