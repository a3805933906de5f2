[assembly: GameVersion(Ferrowind.PhotonLauncher.NewestVersion)]

namespace Ferrowind;

/// Connects this game to the rooms of a region.
public sealed class PhotonLauncher : Component
{
    /// Other copies of the game neither meet this one online nor join it near by. Raise it with the first change after a copy has gone out
    /// that would let the two see different matches: in messages or streams, in what a room tells of itself (PhotonPropertiesHelper, GameStartData),
    /// in the numbers of weapons, soldiers, modes and furniture, or in an arena.
    public const string NewestVersion = "4";

    static readonly WorldValue<PhotonLauncher?> instance = new();

    /// Only equal versions meet.
    public string gameVersion = NewestVersion;

    public static PhotonLauncher Instance => instance.Value!;

    /// Who looks for any match must not land among friends who still wait for each other, nor they among strangers.
    string Version => NetworkManager.Instance.IsQuickJoin ? gameVersion : $"{gameVersion} rooms";

    protected override void OnCreate() => instance.Value ??= this;

    public void Connect(CloudRegionCode region)
    {
        if (World.Rooms.Connected) NetworkManager.Instance.JoinRandomRoom();
        else AuthenticateUser(region);
    }

    public void AuthenticateUser(CloudRegionCode region)
    {
        World.Log.Info($"Looking for rooms: {Known(region)}");
        World.Rooms.Connect($"{Known(region)}", Version);
    }

    /// Rooms on this computer need no network.
    public bool CanReach(CloudRegionCode region) => World.Rooms.IsOnThisComputer($"{Known(region)}") || InternetConnectionChecker.IsDeviceConnectedToNetwork;

    /// Whether this copy knows a server. Else it finds players on this computer only.
    public bool HasServer => World.Rooms.HasServer($"{Known(CloudRegionCode.none)}");

    static CloudRegionCode Known(CloudRegionCode region) => region == CloudRegionCode.none ? DataManager.Instance.Gamedata.gameSettings.regionCode : region;
}
