/*
 * Puts the kill count into Gamedata and hands over to SaveDataProcess, and asks whether game data
 * has been stored.
 */
namespace Ferrowind;

public sealed partial class DataManager
{
    public bool IsGameDataSaved => ExistsData(gameDataString, true);
    public void RefreshUserDatabase() => SaveDataProcess(true);

    public void UpdateKills(int kills)
    {
        Gamedata.Kills = kills;
        SaveDataProcess(false);
    }
}
