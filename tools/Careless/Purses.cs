namespace Ferrowind.Careless;

/// Gives a player what he has at the beginning.
static class Purses
{
    static readonly Money rich = new(60000, 9000, 700), poor = new(30), busy = new(2500, 400, 30);

    public static void Fill(Seat seat, Purse purse)
    {
        using (seat.World.Enter())
        {
            switch (purse)
            {
                case Purse.Rich: Give(rich, level: 22); break;
                case Purse.Poor: Give(poor, level: 4); break;
                case Purse.Busy:
                    Give(busy, level: 6);
                    World.Current.Preferences.Set(LevelupgradePopup.OldLevelPreference, 5);
                    FinishMission();
                    break;
            }
            DataManager.Instance.SaveGameData(true);
        }
        seat.CountMoney();
    }

    static void Give(Money money, int level)
    {
        var profile = DataManager.Instance.Gamedata;
        (profile.Cash, profile.Gold, profile.Diamond, profile.Level) = (money.Cash, money.Gold, money.Diamonds, level);
        World.Current.Preferences.Set(LevelupgradePopup.OldLevelPreference, level);
        World.Current.Preferences.Set(LevelupgradePopup.NewLevelPreference, level);
    }

    static void FinishMission()
    {
        var missions = MissionsManager.Instance!;
        var tasks = missions.CurrentData.missionTasks;
        for (int i = 0; i < tasks.Count; i++) missions.ModifyTaskValue(i, tasks[i].value, isTaskCompleted: true);
    }
}
