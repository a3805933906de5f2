using System.Text.Json;

namespace Ferrowind;

/// What becomes of the profile when the player signs in to an account, or somebody else does.
public sealed partial class DataManager
{
    static readonly WorldValue<Action?> gameDataReplaced = new();

    /// Another player's profile: what was kept beside the old one is void, and what shows it has to look anew.
    public static event Action? GameDataReplaced
    {
        add => gameDataReplaced.Value += value;
        remove => gameDataReplaced.Value -= value;
    }

    /// The account's profile takes the place only of one that was never sent to an account.
    public void SetGameData(GameData? incoming)
    {
        bool wasSent = incoming is { loggedInOnce: true };
        if (wasSent && Gamedata.loggedInOnce) return;
        if (wasSent) gamedata = incoming;
        else Gamedata.loggedInOnce = true;
        SaveDataProcess(true);
        if (incoming != null && !wasSent) OnDataChanged();
    }

    /// Goes on with what was reached on another computer. Only before anything else has read the profile.
    public void ContinueWith(SavedGame game)
    {
        if (Read(game) is not { } profile) return;
        using var _ = World.Saves.Together();
        var records = new SortedDictionary<string, byte[]>(game.Records, StringComparer.Ordinal);
        foreach (var (key, value) in World.Saves.Open(ePassword).Where(save => SavedGame.ClockKeys.Contains(save.Key))) records[key] = value;
        Gamedata.loggedInOnce = false;
        World.Saves.Replace(records, ePassword);
        game.RestoreOwed(World.Preferences);
        SetGameData(profile);
        gamedata = null; // comes back with all that lies beside it
    }

    /// None when it is damaged.
    public GameData? Read(SavedGame game)
    {
        try { return Quietly(game.ReadProfile); }
        catch (JsonException e)
        {
            World.Log.Warning($"The saved game of {game.Computer} is damaged: {e.Message}");
            return null;
        }
    }

    /// All that the player has reached, and what waits for him.
    public SavedGame CopyForOthers()
    {
        bool wasSent = Gamedata.loggedInOnce;
        Gamedata.loggedInOnce = true; // in the copy only: to look at oneself is no change
        try { return SavedGame.Of(Gamedata, World.Saves.Open(ePassword), World.Preferences); }
        finally { Gamedata.loggedInOnce = wasSent; }
    }

    /// Begins anew for another player, in the menus.
    public void ClearGameData()
    {
        ResetGameData();
        if (Scenes.ActiveName != Constants.MainMenuSceneName) Utility.LoadScene(Constants.MainMenuSceneName, false);
    }

    /// Again when his account is here: what still waits to be shown was the other one's.
    public void SetUserData()
    {
        MainMenuManager.Instance.Live()?.popupSequencers.popups.Clear();
        ResetGameData();
    }

    /// What was bought with diamonds or money stays.
    public void ResetGameData()
    {
        using (World.Saves.Together())
        {
            foreach (int weapon in Gamedata.RentgunsList.customList) DeleteData(TimerConnection.EndKey + weapon, false);
            Gamedata.DeleteSideRecords();
            ResetPlayerItemData();
            gamedata = Quietly(() => Heir(Gamedata));
            ResetGenderWiseCharachter();
            gameDataReplaced.Value?.Invoke();
            SaveDataProcess(true);
        }
    }

    GameData Heir(GameData old)
    {
        var data = NewGameData();
        data.hasPropackPurchased = old.hasPropackPurchased;
        data.hasProPackActivated = old.hasProPackActivated;
        data.hasXp150BoostActivated = old.hasXp150BoostActivated;
        data.hasXp200BoostActivated = old.hasXp200BoostActivated;
        (data.LastPropackTime, data.LastXpandCashBonusTime) = (old.LastPropackTime, old.LastXpandCashBonusTime);
        data.CountryId = old.CountryId;
        foreach (int weapon in old.Unlockgun.customList.Except(old.RentgunsList.customList).Where(IsPremium)) data.Unlockgun.AddOrUpdate(weapon);
        return data;
    }

    static bool IsPremium(int weapon) =>
        WeaponUpgradeDataHolder.Instance.GetCategoryOfWeapon(weapon) is WeaponCategory.PremiumPrimary or WeaponCategory.PremiumSecondary;
}
