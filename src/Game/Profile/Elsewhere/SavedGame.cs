using System.Text.Json;
using System.Text.Json.Serialization;

namespace Ferrowind;

/// What a player has reached on one of his computers, as the others can read it.
public sealed record SavedGame
{
    /// Belong to the clock of one computer, and stay there.
    public static readonly string[] ClockKeys = ["saved latestTime", "saved countedTime"];

    const string ProfileKey = "saved gamedata"; // which has a text of its own

    static readonly JsonSerializerOptions options = new()
    {
        IncludeFields = true,
        WriteIndented = true,
        RespectNullableAnnotations = true,
        NumberHandling = JsonNumberHandling.AllowNamedFloatingPointLiterals,
    };

    /// Rewards that still have to be paid. One that is missing means something, too.
    static readonly string[] owed = [LevelupgradePopup.OldLevelPreference, LevelupgradePopup.NewLevelPreference, MissionsManager.OwedPreference];

    public required string Computer { get; init; }

    /// Files of the game's first versions have none: for them the clock has to do.
    public Ancestry? Past { get; init; }
    public required DateTime Time { get; init; }
    public string Description => $"Saved game at {Time.ToLocalTime()}";

    /// Who has played most has most to lose.
    public required int Rounds { get; init; }

    public required JsonElement Profile { get; init; }

    /// What lies beside the profile: lent guns, upgrades on their way, missions, gifts.
    public required SortedDictionary<string, byte[]> Records { get; init; }
    public required Dictionary<string, int> Owed { get; init; }

    public static SavedGame Of(GameData profile, SortedDictionary<string, byte[]> records, Preferences preferences)
    {
        records.Remove(ProfileKey);
        foreach (string key in ClockKeys) records.Remove(key);
        return new()
        {
            Computer = Environment.MachineName,
            Time = World.Current.Time.UtcNow,
            Rounds = profile.GamesPlayed,
            Profile = JsonSerializer.SerializeToElement(profile, options),
            Records = records,
            Owed = owed.Where(preferences.Has).ToDictionary(key => key, key => preferences.GetInt(key)),
        };
    }

    /// Throws a JsonException for anything but a whole saved game.
    public static SavedGame Parse(string text)
    {
        var game = JsonSerializer.Deserialize<SavedGame>(text, options) ?? throw new JsonException("Nothing in it");
        int minutes = (int)(game.Time - DateTime.UnixEpoch).TotalMinutes;
        return game.Past != null ? game : game with { Past = new() { By = game.Computer, Changes = new() { [game.Computer] = minutes } } };
    }

    public GameData ReadProfile() =>
        Profile.Deserialize<GameData>(options) is { loggedInOnce: true } sent ? sent : throw new JsonException("No profile that was sent");

    public void RestoreOwed(Preferences preferences)
    {
        foreach (string key in owed)
        {
            if (Owed.TryGetValue(key, out int value)) preferences.Set(key, value);
            else preferences.Delete(key);
        }
    }

    public bool HasSameContent(SavedGame other) => ToString() == (other with { Computer = Computer, Time = Time, Past = Past }).ToString();

    public override string ToString() => JsonSerializer.Serialize(this, options);
}
