using System.Globalization;

namespace Ferrowind;

/// The clock of all that takes real time: loans, upgrades, crates, gifts. Once it runs, the menu can open.
public sealed class InternetTime : Component
{
    const float SecondsToAnswer = 10;
    const int LongestAnswer = 4096;

    static readonly WorldValue<InternetTime?> instance = new();
    static readonly WorldValue<DateTime> lastSet = new(() => World.Current.Time.UtcNow);

    /// Whether a web service is asked for the time before the menu opens.
    public bool useInternetTime;
    public string timeURL = "";

    bool _isLoadedOnce;

    /// Read anew each time, from the computer's own clock. The first one that is set opens the menu.
    public static DateTime CurrentUtcTime
    {
        get => World.Current.Time.UtcNow;
        set
        {
            lastSet.Value = value;
            if (instance.Value.Live() is not { _isLoadedOnce: false } starting) return;
            starting._isLoadedOnce = true;
            starting.LoadNextScene();
        }
    }

    /// What was set last.
    public static DateTime _currentUtcTime => lastSet.Value;

    protected override void OnCreate()
    {
        instance.Value = this;
        if (useInternetTime) AskService();
        else CurrentUtcTime = World.Time.UtcNow;
    }

    public void LoadNextScene() => Utility.LoadScene(Constants.MainMenuSceneName, false);

    /// No answer, and one that is no date, leave the computer's time.
    void AskService()
    {
        var (address, dispatcher) = (timeURL, World.Dispatcher); // other threads are in no world
        Task.Run(async () =>
        {
            var answer = await Ask(address).ConfigureAwait(false);
            dispatcher.Run(() => CurrentUtcTime = answer ?? World.Time.UtcNow);
        });
    }

    static async Task<DateTime?> Ask(string address)
    {
        using var line = new HttpClient { Timeout = TimeSpan.FromSeconds(SecondsToAnswer), MaxResponseContentBufferSize = LongestAnswer };
        try
        {
            string answer = await line.GetStringAsync(address).ConfigureAwait(false);
            return DateTimeOffset.TryParse(answer, CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal, out var time) ? time.UtcDateTime : null;
        }
        catch (Exception)
        {
            return null;
        }
    }
}
