namespace Ferrowind;

public sealed partial class DataManager
{
    const int FirstAsianHour = 4;

    public CloudRegionCode GetAutomaticRegion() => RegionAt(TimeZoneInfo.Local.GetUtcOffset(World.Time.UtcNow));

    /// By the name in the settings panel.
    public void SetCloudRegion(string name) => Gamedata.gameSettings.regionCode = name switch
    {
        "EUROPE" => CloudRegionCode.eu,
        "USA" => CloudRegionCode.us,
        _ => CloudRegionCode.asia,
    };

    /// Half hours don't count: half past three behind Greenwich is three hours behind.
    public static CloudRegionCode RegionAt(TimeSpan aheadOfUtc) => aheadOfUtc.Hours switch
    {
        < 0 => CloudRegionCode.us,
        < FirstAsianHour => CloudRegionCode.eu,
        _ => CloudRegionCode.asia,
    };
}
