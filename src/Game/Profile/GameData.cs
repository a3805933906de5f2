namespace Ferrowind;

/// The player's profile. Counters report their changes; everything else is plain, and nothing is saved before the profile store is asked to.
public sealed partial class GameData
{
    public const int FirstPrimaryGun = 0, FirstSecondaryGun = 22;

    static readonly int[] firstGuns = [FirstPrimaryGun, 3, FirstSecondaryGun, 4];

    public string playerName = "";

    /// The pro pack runs for a while, or was bought for good.
    public bool hasProPackActivated, hasPropackPurchased;
    public bool hasXp150BoostActivated, hasXp200BoostActivated;
    public bool haveFreeCrate = true;

    /// Was sent to the player's account at least once.
    public bool loggedInOnce;

    public ObservableIntList Unlockgun = new(), RentgunsList = new();

    /// By weapon.
    public IntValuedDictionary upgradeLevel = new(), ammoCount = new(), killCount = new();

    public int equipedPrimaryGunId = FirstPrimaryGun, equipedSecondaryGunId = FirstSecondaryGun;

    /// What comes back when an equipped weapon was only rented.
    public int preEquipedPrimaryGunId = FirstPrimaryGun, preEquipedSecondaryGunId = FirstSecondaryGun;

    public GameSettings gameSettings = new();

    public DateTime LastClaimCrateDateTime, LastXpandCashBonusTime, LastPropackTime;

    /// Once for each record, whether new or loaded: fills in what it lacks.
    public void Initialize(bool initName)
    {
        if (Unlockgun.Count == 0) Unlockgun.customList.AddRange(firstGuns);
        if (initName || playerName.Length == 0) playerName = $"Player{World.Current.Random.Range(1000, 9999)}";
        MeJitelDeshKadhjo();
        DataManager.Instance.LoadCountryRecords();
    }

    public void AddKillCount(int weaponId, int value)
    {
        int kills = killCount[weaponId] + value;
        killCount.AddOrUpdate(weaponId, kills);
        Notify(weaponId + "Kill", kills);
    }
}
