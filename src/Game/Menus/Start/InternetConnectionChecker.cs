namespace Ferrowind;

/// Whether others can be reached: any at all, or a certain computer.
public sealed partial class InternetConnectionChecker
{
    static readonly WorldValue<InternetConnectionChecker> _instance = new(() => new());

    InternetConnectionChecker()
    {
    }

    public static InternetConnectionChecker Instance => _instance.Value;

    public static bool IsDeviceConnectedToNetwork => World.Current.Device.Network != Reachability.None;

    public bool IsInLan => World.Current.Device.Network == Reachability.Local;
}
