/*
 * Turns the configured text for the player's region into ranges of kill ratios. Each call empties
 * the list and fills it anew, so nothing of a former region stays.
 */
using System.Globalization;

namespace Ferrowind;

public sealed partial class NetworkManager
{
    /// Those of the player's region.
    public readonly List<PlayerDistributionParams> _playerDistributionParams = [];

    public void OnRemoteConfigValueChanged()
    {
        _playerDistributionParams.Clear();
        // A region not named here has no ranges, and its list stays empty.
        string ranges = DataManager.Instance.Gamedata.gameSettings.regionCode switch
        {
            CloudRegionCode.eu => UpdateChecker.KillRoundsRatioToDistributePlayersEurope,
            CloudRegionCode.us => UpdateChecker.KillRoundsRatioToDistributePlayersUsa,
            CloudRegionCode.asia => UpdateChecker.KillRoundsRatioToDistributePlayersAsia,
            _ => "",
        };
        foreach (string range in ranges.Split(',', StringSplitOptions.RemoveEmptyEntries))
        {
            // "0-5,6-20" gives two entries, 0 to 5 and 6 to 20. A part that is no whole number
            // throws.
            int[] ends = [.. range.Split('-').Select(end => int.Parse(end, CultureInfo.InvariantCulture))];
            _playerDistributionParams.Add(new() { minKillRatio = ends[0], maxKillRatio = ends[1] });
        }
    }
}
