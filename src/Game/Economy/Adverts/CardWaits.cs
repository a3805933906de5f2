namespace Ferrowind;

/// Free rewards come back after a while, each for itself. The wait is kept together with the profile that got the reward.
public sealed class CardWaits
{
    const string Key = "cardWait"; // and the place

    static readonly WorldValue<CardWaits> instance = new(() => new());

    readonly Dictionary<string, DateTime> ends = [];
    bool isSaved = true;

    CardWaits()
    {
        foreach (string place in Minutes.Keys.Where(place => Store.ExistsData(Key + place, true))) ends[place] = Store.LoadData<DateTime>(Key + place, true);
        DataManager.GameDataSaving += Save;
        DataManager.GameDataReplaced += Forget;
    }

    public static CardWaits Instance => instance.Value;

    static DataManager Store => DataManager.Instance;
    static Dictionary<string, float> Minutes => ShopOffers.Instance.cards.waitMinutes;

    /// Nothing, when the next card is ready.
    public TimeSpan Left(string place) =>
        ends.TryGetValue(place, out var end) && end - InternetTime.CurrentUtcTime is { Ticks: > 0 } left ? left : TimeSpan.Zero;

    /// Belongs into the payment of the reward.
    public void Begin(string place)
    {
        if (!Minutes.TryGetValue(place, out float minutes)) return;
        ends[place] = InternetTime.CurrentUtcTime.AddMinutes(minutes);
        isSaved = false;
    }

    /// They were another player's.
    void Forget()
    {
        ends.Clear();
        isSaved = false;
    }

    void Save()
    {
        if (isSaved) return;
        isSaved = true;
        foreach (string place in Minutes.Keys)
        {
            if (ends.TryGetValue(place, out var end)) Store.SaveData(end, Key + place, true);
            else Store.DeleteData(Key + place, true);
        }
    }
}
