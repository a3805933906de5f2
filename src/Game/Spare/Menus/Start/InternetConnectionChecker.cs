/*
 * Finds out by a ping whether a computer can be reached, by its name or its address. Both ways in
 * give their test to Test, which gathers the callbacks and runs one test at a time. Run does the
 * work off the caller's thread and returns through the dispatcher to End, which tells all who
 * wait.
 */
using System.Net;
using System.Net.NetworkInformation;

namespace Ferrowind;

public sealed partial class InternetConnectionChecker
{
    /// All who wait for the running test.
    Action<bool>? _actionAfterInternetCheck;

    /// Whoever asks while a test runs gets that test's result.
    public void CheckInternetConnectionByHostName(Action<bool> callback, string hostName, float pingTimeOut = 5) => Test(callback, async () =>
    {
        var addresses = await Dns.GetHostAddressesAsync(hostName).ConfigureAwait(false);
        // Only the first address is tried, and a name without one counts as a failure.
        return addresses.Length > 0 && await Answers(addresses[0], pingTimeOut).ConfigureAwait(false);
    });

    public void CheckInternetConnectionByIpAddress(Action<bool> callback, string address, float pingTimeOut = 5) =>
        Test(callback, async () => IPAddress.TryParse(address, out var parsed) && await Answers(parsed, pingTimeOut).ConfigureAwait(false));

    void Test(Action<bool> callback, Func<Task<bool>> test)
    {
        // Read before the callback is added, for after that the field is set in either case.
        bool isRunning = _actionAfterInternetCheck != null;
        _actionAfterInternetCheck += callback;
        if (isRunning) return;
        var dispatcher = World.Current.Dispatcher; // other threads are in no world
        // Without a network the callback runs before this method returns.
        if (!IsDeviceConnectedToNetwork) End(false);
        else Task.Run(() => Run(test, dispatcher));
    }

    async Task Run(Func<Task<bool>> test, Dispatcher dispatcher)
    {
        bool result = false;
        try { result = await test().ConfigureAwait(false); }
        catch (Exception) { } // whatever keeps one from a computer, one doesn't reach it
        // The callbacks belong to the dispatcher's side, so the result goes back there first.
        dispatcher.Run(() => End(result));
    }

    static async Task<bool> Answers(IPAddress address, float seconds)
    {
        using var ping = new Ping();
        return (await ping.SendPingAsync(address, TimeSpan.FromSeconds(seconds)).ConfigureAwait(false)).Status != IPStatus.TimedOut;
    }

    void End(bool result)
    {
        var waiting = _actionAfterInternetCheck;
        // Emptied before the call, so that a callback can ask again and start a new test.
        _actionAfterInternetCheck = null;
        waiting?.Invoke(result);
    }
}
