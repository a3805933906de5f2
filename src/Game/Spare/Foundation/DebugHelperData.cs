/*
 * Keeps one record of script names and log permissions per world value, loaded on first use, and
 * hands out its two lists through static properties, so callers work on the same list objects.
 */
namespace Ferrowind;

/// Scripts, and whether each may write to the log.
public sealed class DebugHelperData
{
    const string File = "DebugHelperAsset";

    static readonly WorldValue<DebugHelperData> instance = new(Load);

    public List<string> scriptNames = [];
    public List<bool> allowanceList = [];

    public static DebugHelperData Instance => instance.Value;

    /// <summary>
    /// Setting replaces the list inside the record; whoever fetched the former list still holds
    /// that one.
    /// </summary>
    public static List<string> ScriptNames { get => Instance.scriptNames; set => Instance.scriptNames = value; }
    public static List<bool> AllowanceList { get => Instance.allowanceList; set => Instance.allowanceList = value; }

    /// The file may be missing.
    static DebugHelperData Load()
    {
        var assets = World.Current.Assets;
        assets.Provide<DebugHelperData>(File, _ => new());
        // An empty record stands in when the load yields null.
        return assets.Load<DebugHelperData>(File) ?? new();
    }
}
