namespace Ferrowind;

/// Makes a picture of the player's card, and puts it where he can send it from.
public sealed class NativeShare : Component
{
    const string ScreenshotName = "screenshot.png", ShareText = "#BrasquellHeroes ";
    const float SecondsToRead = 1, SecondsBetweenLooks = 0.05f, Patience = 5;

    /// The card; it shows while its picture is taken.
    public ScreenShot myScreenShot = null!;

    /// Tells how it went.
    public Text result = null!;

    protected override void OnEnable() => result.Value = "";

    public void ShareScreenshotWithText()
    {
        if (!myScreenShot.Object.Active) Routines.Run(Share(Path.Combine(World.Device.DataFolder, ScreenshotName)));
    }

    IEnumerator<Wait> Share(string file)
    {
        myScreenShot.Object.Active = true;
        bool isFree = TryDelete(file);
        yield return Wait.Seconds(SecondsToRead);
        if (isFree) World.Device.Capture(ScreenshotName, myScreenShot.PartOfScreen);
        for (float waited = 0; isFree && !File.Exists(file) && waited < Patience; waited += SecondsBetweenLooks) yield return Wait.Seconds(SecondsBetweenLooks);
        bool isDone = isFree && File.Exists(file);
        if (isDone)
        {
            World.Device.Copy(ShareText + GameLinks.Instance.site);
            World.Device.OpenDataFolder();
        }
        result.Value = isDone ? $"{World.Texts.Translate("UiShared")} {file}" : World.Texts.Translate("UiNotShared");
        myScreenShot.Object.Active = false;
    }

    /// An old picture must not pass for the new one.
    static bool TryDelete(string file)
    {
        try { File.Delete(file); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { return false; }
        return true;
    }
}
