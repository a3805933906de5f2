using System.Text.Json.Serialization;

namespace Ferrowind;

/// What belongs to the profile but is kept beside it.
public sealed partial class GameData
{
    public const string ItemsKey = "playerItemData";
    const string WonCountriesKey = "meJitelaDesh";

    PlayerItemDataContainer? items;

    public NewVariables Variables => field ??= new();

    public bool XpBoosterPurchased
    {
        get => Variables.XpBoosterPurchased;
        set
        {
            Variables.XpBoosterPurchased = value;
            AskForUpload();
        }
    }

    public bool AdFreePurchased
    {
        get => Variables.AdFree;
        set
        {
            Variables.AdFree = value;
            AskForUpload();
        }
    }

    public bool FbLikeReward
    {
        get => Variables.FbLikeReward;
        set => Variables.FbLikeReward = value;
    }

    public CompletedMissionsList CompletedMissions => Variables.CompletedMissions;
    public TwoXClaimData Pending2XClaimData => Variables.Pending2XClaimData;

    public void SaveNewVariables() => Variables.SaveData();
    public void SaveMissionDataToLocal() => Variables.SaveCompletedMissions();

    public void SaveMissionsDataToServer()
    {
        if (CompletedMissions.Count > 0) AskForUpload();
    }

    // ---- Soldiers and clothes

    [JsonIgnore] // what is in it has its own names
    public PlayerItemDataContainer PlayerItems
    {
        get
        {
            if (items == null) LoadPlayerItemData();
            return items!;
        }
    }

    public List<PlayerItemData> UnlockedPlayerItems => PlayerItems.unlockedPlayerItems;

    /// Somebody is always equipped, or no match could begin.
    public void LoadPlayerItemData()
    {
        items = DataManager.Instance.LoadData<PlayerItemDataContainer>(ItemsKey, true) ?? new();
        if (items.Equipped == null) items.EquipFirst(DataManager.Instance.Gender);
    }

    public void SavePlayerItemData() => DataManager.Instance.SaveData(PlayerItems, ItemsKey, true);

    public void SavePlayerItemsToServer() => AskForUpload();

    // ---- Countries that the player has won: kept, read and sent to the server

    public List<int> MeJitelaDesh { get; } = [];

    public void MeJitelDeshKadhjo()
    {
        string? text = DataManager.Instance.LoadData<string>(WonCountriesKey, true);
        if (!string.IsNullOrEmpty(text)) MeJitelaDesh.AddRange(text.Split(',').Select(int.Parse));
    }

    /// For another player; what was bought stays.
    public void DeleteSideRecords()
    {
        Variables.ResetData();
        DataManager.Instance.DeleteData(WonCountriesKey, true);
    }
}
