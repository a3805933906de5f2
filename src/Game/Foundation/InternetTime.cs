namespace Ferrowind;

/// The clock of all that takes real time: loans, upgrades, crates, gifts. Once it runs, the menu can open.
public sealed class InternetTime : Component
{
    /// Read anew each time, from the computer's own clock.
    public static DateTime CurrentUtcTime => World.Current.Time.UtcNow;

    protected override void OnCreate() => Utility.LoadScene(Constants.MainMenuSceneName, false);
}
