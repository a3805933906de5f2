namespace Ferrowind;

/// The only place where the player's money moves. A payment and what it was for are one change of the profile and one save.
public static class Wallet
{
    static readonly WorldValue<Action?> changed = new();

    /// After each payment, when also what it was for has happened.
    public static event Action? Changed { add => changed.Value += value; remove => changed.Value -= value; }

    public static Money Owned => new(Profile.Cash, Profile.Gold, Profile.Diamond, Profile.Experience);

    static GameData Profile => DataManager.Instance.Gamedata;

    public static bool Has(Money price) => Profile.Cash >= price.Cash && Profile.Gold >= price.Gold && Profile.Diamond >= price.Diamonds;

    /// False, and nothing happens, when the money doesn't suffice.
    public static bool TryPay(Money price, Action buy)
    {
        if (!Has(price)) return false;
        Change(-price, buy, compulsary: false);
        return true;
    }

    public static bool TryExchange(Money price, Money goods)
    {
        if (!Has(price)) return false;
        Change(goods + -price, null, compulsary: false);
        return true;
    }

    /// What belongs to the reward, such as the note that it was taken, is done by the action. During a match only what is compulsory is saved at once.
    public static void Pay(Money reward, Action? with = null, bool compulsary = false) => Change(reward, with, compulsary);

    static void Change(Money by, Action? with, bool compulsary)
    {
        if (by.Cash != 0) Profile.Cash += by.Cash;
        if (by.Gold != 0) Profile.Gold += by.Gold;
        if (by.Diamonds != 0) Profile.Diamond += by.Diamonds;
        if (by.Experience != 0) Profile.Experience += by.Experience;
        with?.Invoke();
        DataManager.Instance.SaveGameData(compulsary);
        changed.Value?.Invoke();
    }
}
