using System.Globalization;

namespace Ferrowind.Engine.Storage;

/// Plain values that outlast the program. They are written by themselves soon after a change.
public sealed class Preferences
{
    const string Place = "preference";
    const double SecondsBetweenWrites = 0.5, SecondsAfterFailure = 5;

    readonly DataFile file;
    readonly Clock clock;
    double nextWrite;
    bool hasFailed;

    internal Preferences(DataFile file, Clock clock, SceneSet scenes)
    {
        this.file = file;
        this.clock = clock;
        scenes.Unloaded += _ => file.WriteInBackground();
    }

    public int GetInt(string key, int missing = 0) =>
        int.TryParse(file.Get(Place, key), CultureInfo.InvariantCulture, out int value) ? value : missing;
    public float GetFloat(string key, float missing = 0) =>
        float.TryParse(file.Get(Place, key), CultureInfo.InvariantCulture, out float value) ? value : missing;
    public string GetText(string key, string missing = "") => file.Get(Place, key) is ['"', .. var text] ? Uri.UnescapeDataString(text) : missing;

    public void Set(string key, int value) => file.Set(Place, key, value.ToString(CultureInfo.InvariantCulture));
    public void Set(string key, float value) => file.Set(Place, key, value.ToString(CultureInfo.InvariantCulture));
    public void Set(string key, string value) => file.Set(Place, key, '"' + Uri.EscapeDataString(value));

    public bool Has(string key) => file.Has(Place, key);
    public void Delete(string key) => file.Remove(Place, key);

    /// Writes what has changed at once.
    public void Save() => file.TryWrite();

    internal void Advance()
    {
        if (clock.Now < nextWrite) return;
        if (file.IsFailing && hasFailed) file.ClearWay();
        hasFailed = file.IsFailing;
        nextWrite = clock.Now + (hasFailed ? SecondsAfterFailure : SecondsBetweenWrites);
        file.ReportTrouble();
        file.WriteInBackground();
    }
}
