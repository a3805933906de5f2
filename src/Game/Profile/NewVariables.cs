namespace Ferrowind;

/// What is kept beside the profile, each under a key of its own, and read when it is first needed.
/// The record that was saved has the three flags, too, and sets them.
public sealed class NewVariables
{
    const string BoosterKey = "XpBoosterPurchased", AdFreeKey = "adFree", LikeKey = "fbLiR", MissionsKey = "missions", ClaimsKey = "2XClaim";

    bool? purchased, adFree, fbLikeReward;
    CompletedMissionsList? completedMissions;
    TwoXClaimData? pending2XClaims;

    public bool XpBoosterPurchased
    {
        get => purchased ??= Load<bool>(BoosterKey);
        set => purchased = value;
    }

    public bool AdFree
    {
        get => adFree ??= Load<bool>(AdFreeKey);
        set => adFree = value;
    }

    /// The gift for a visit to the game's social page was taken.
    public bool FbLikeReward
    {
        get => fbLikeReward ??= Load<bool>(LikeKey);
        set => fbLikeReward = value;
    }

    public CompletedMissionsList CompletedMissions => completedMissions ??= Load<CompletedMissionsList>(MissionsKey) ?? new();
    public TwoXClaimData Pending2XClaimData => pending2XClaims ??= Load<TwoXClaimData>(ClaimsKey) ?? new();

    public void SaveData()
    {
        DataManager.Instance.SaveData(XpBoosterPurchased, BoosterKey, true);
        DataManager.Instance.SaveData(AdFree, AdFreeKey, true);
        SaveCompletedMissions();
        SavePending2XClaims();
        DataManager.Instance.SaveData(FbLikeReward, LikeKey, true);
    }

    public void SaveCompletedMissions() => DataManager.Instance.SaveData(CompletedMissions, MissionsKey, true);
    public void SavePending2XClaims() => DataManager.Instance.SaveData(Pending2XClaimData, ClaimsKey, true);

    /// For another player: what was bought stays.
    public void ResetData()
    {
        foreach (string key in new[] { LikeKey, MissionsKey, ClaimsKey }) DataManager.Instance.DeleteData(key, true);
        fbLikeReward = null;
        completedMissions = null;
        pending2XClaims = null;
    }

    static T? Load<T>(string key) => DataManager.Instance.LoadData<T>(key, true);
}
