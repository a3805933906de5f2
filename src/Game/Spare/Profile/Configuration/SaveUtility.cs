using System.Text.Json;

namespace Ferrowind;

/// Keeps plain objects as text beside the profile, open to everybody.
public static class SaveUtility
{
    static readonly JsonSerializerOptions options = new() { IncludeFields = true };

    public static void SaveData(object data, string key) =>
        World.Current.Saves.Save(key, JsonSerializer.Serialize(data, data.GetType(), options), SavePlace.File);

    /// The type's default when there is none, or a damaged one.
    public static T? LoadData<T>(string key)
    {
        if (World.Current.Saves.Load<string>(key, SavePlace.File) is not { } text) return default;
        try { return JsonSerializer.Deserialize<T>(text, options); }
        catch (JsonException) { return default; }
    }

    public static bool IsSaved(string key) => World.Current.Saves.Exists(key, SavePlace.File);
}
