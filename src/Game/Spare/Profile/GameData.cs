namespace Ferrowind;

public sealed partial class GameData
{
    public int GetKillCount(int weaponId) => killCount[weaponId];
}
