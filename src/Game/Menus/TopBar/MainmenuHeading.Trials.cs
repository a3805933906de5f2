namespace Ferrowind;

/// For trying things out: no button of the game calls these.
public sealed partial class MainmenuHeading
{
    public void MoneyUpgrade(int amount)
    {
        Profile.Cash += amount;
        DataManager.Instance.SaveGameData(false);
    }

    public void GoldUpgrade(int amount)
    {
        Profile.Gold += amount;
        DataManager.Instance.SaveGameData(false);
    }

    public void DiamondsUpgrade(int amount)
    {
        Profile.Diamond += amount;
        DataManager.Instance.OnSaveGameDataEvent();
    }

    public void IncreaseXP(InputField? field)
    {
        if (field == null) return;
        if (Profile.Level < LevelDataHolder.Instance.levelDataList.Count && int.TryParse(field.Value, out int amount)) Profile.Experience += amount;
        ShowLevel(Profile.Level);
    }

    public void IncreaseLevel() => Profile.Level++;
}
