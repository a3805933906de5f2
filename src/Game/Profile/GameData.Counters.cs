namespace Ferrowind;

public sealed partial class GameData
{
    public int Kills { get; set => Set(ref field, value, "kill"); }
    public int HeadShots { get; set => Set(ref field, value, "headshot"); }
    public int Deaths { get; set => Set(ref field, value, "deaths"); }
    public int Victories { get; set => Set(ref field, value, "victory"); }
    public int GamesPlayed { get; set => Set(ref field, value, "gameplay"); }

    /// Never below 0, unlike gold.
    public int Cash { get; set => Set(ref field, Math.Max(0, value), "cash"); }
    public int Gold { get; set => Set(ref field, value, "gold"); }

    public int Diamond
    {
        get;
        set
        {
            Set(ref field, value);
            Notify("dia", value);
        }
    } = 10;

    public int Experience { get; set => Set(ref field, value); }
    public int Level { get; set => Set(ref field, value); } = 1;
    public int MedKit { get; set => Set(ref field, value); } = 5;
    public int FreeGunUpgrade { get; set => Set(ref field, value); }

    /// The day of the daily gifts, out of so many, and when the last one was taken.
    public int DayCount { get; set => Set(ref field, value); }
    public int DbMaxDayCount { get; set => Set(ref field, value); } = 20;
    public DateTime LastGiftDateTime { get; set => Set(ref field, value); }

    public int CountryId { get; set => Set(ref field, value); } = 1;
    public string CountryName => CountryDataHolder.Instance.GetCountryNameById(CountryId);

    /// The interface follows these by their short names.
    static void Set(ref int counter, int value, string name)
    {
        counter = value;
        Notify(name, value);
        AskForUpload();
    }

    static void Set<T>(ref T counter, T value)
    {
        counter = value;
        AskForUpload();
    }

    static void Notify(string name, int value) => DataManager.Instance.OnPropertyValueChanged(name, value);
    static void AskForUpload() => DataManager.Instance.OnDataChanged();
}
