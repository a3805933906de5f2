/*
 * Adds money, experience and levels directly, past the usual ways of earning them.
 */
namespace Ferrowind;

/// For trying things out.
public sealed partial class MainmenuHeading
{
    public void MoneyUpgrade(int amount) => Wallet.Pay(new(Cash: amount));
    public void GoldUpgrade(int amount) => Wallet.Pay(new(Gold: amount));
    public void DiamondsUpgrade(int amount) => Wallet.Pay(new(Diamonds: amount));

    public void IncreaseXP(InputField? field)
    {
        if (field == null) return;
        // Experience is added only while the level is below the count of the level list. Text that
        // is no whole number adds nothing.
        if (Profile.Level < LevelDataHolder.Instance.levelDataList.Count && int.TryParse(field.Value, out int amount)) Profile.Experience += amount;
        ShowLevel(Profile.Level);
    }

    public void IncreaseLevel() => Profile.Level++;
}
