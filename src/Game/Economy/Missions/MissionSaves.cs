using System.Globalization;

namespace Ferrowind;

/// Where missions are kept: the present one, those that were left half done, and the counters of rounds.
static class MissionSaves
{
    const string CurrentKey = "currentMission", SuspendedKey = "mission", CounterWord = "killsin";

    static DataManager Store => DataManager.Instance;

    public static MissionInPlay? Current => Store.LoadData<MissionInPlay>(CurrentKey, true);

    public static void SaveCurrent(MissionInPlay mission) => Store.SaveData(mission, CurrentKey, true);
    public static void Suspend(MissionInPlay mission) => Store.SaveData(mission, KeyOf(mission.missionId), true);

    public static bool IsSuspended(int mission) => Store.ExistsData(KeyOf(mission), true);
    public static MissionInPlay? Suspended(int mission) => Store.LoadData<MissionInPlay>(KeyOf(mission), true);
    public static void ForgetSuspended(int mission) => Delete(KeyOf(mission));

    // How many rounds of a window are over
    public static int Rounds(int kills, int window) => Store.LoadData<int>(CounterOf(kills, window), true);
    public static void SaveRounds(int kills, int window, int rounds) => Store.SaveData(rounds, CounterOf(kills, window), true);
    public static void ForgetRounds(int kills, int window) => Delete(CounterOf(kills, window));

    /// Another player begins anew.
    public static void ForgetAll()
    {
        Delete(CurrentKey);
        foreach (var mission in MissionsDataHolder.Instance.missionsDataList)
        {
            ForgetSuspended(mission.missionId);
            foreach (var task in mission.missionTasks)
                if (task.missionParam == MissionParamEnum.killInRounds) ForgetRounds((int)task.value, task.totalRounds);
        }
    }

    static void Delete(string key)
    {
        if (Store.ExistsData(key, true)) Store.DeleteData(key, true);
    }

    static string KeyOf(int mission) => string.Create(CultureInfo.InvariantCulture, $"{SuspendedKey}{mission}");
    static string CounterOf(int kills, int window) => string.Create(CultureInfo.InvariantCulture, $"{kills}{CounterWord}{window}");
}
