/*
 * Writes its bindings' values when the component is created and puts the old ones back when it is
 * destroyed, if it is enabled, has bindings and runs on a listed platform. ExeOverride and Revert
 * catch errors binding by binding, so one that fails doesn't keep the rest from their turn.
 * Whether anything is put back hangs on revertOnDestroy, which is static and so is not a setting
 * of a single component.
 */
namespace Ostrikan;

/// Applies its bindings when it is made, and puts the old values back when it goes.
[RunsFirst]
public sealed class Override : Component
{
    public const int MacEditor = 0, WindowsEditor = 7, LinuxEditor = 16;

    /// For all of them.
    static readonly WorldValue<bool> keepsChanges = new();

    /// Where the bindings count: usually wherever the game is being made.
    public List<int> runtimePlatforms = [MacEditor, LinuxEditor, WindowsEditor];

    public bool showInfo;
    public ItemsToChange[] itemsToChange = [];

    /// <summary>
    /// Kept inverted: setting this to false stores true in keepsChanges.
    /// </summary>
    public static bool revertOnDestroy { get => !keepsChanges.Value; set => keepsChanges.Value = !value; }

    /// <summary>
    /// A system that is neither Windows nor macOS counts as LinuxEditor.
    /// </summary>
    bool IsMeant => Enabled && itemsToChange.Length > 0
        && runtimePlatforms.Contains(OperatingSystem.IsWindows() ? WindowsEditor : OperatingSystem.IsMacOS() ? MacEditor : LinuxEditor);

    protected override void OnCreate()
    {
        if (!IsMeant) return;
        World.Log.Warning($"{Name} Override {itemsToChange.Length} items:\n{string.Join("\n", itemsToChange.Select(binding => binding.ToString()))}");
        ExeOverride();
    }

    public void ExeOverride()
    {
        foreach (var binding in itemsToChange)
        {
            try { binding.Override(showInfo); }
            catch (Exception e) { World.Log.Error($"Error in override {binding}: {(e.InnerException ?? e).Message}"); }
        }
    }

    protected override void OnDestroy()
    {
        // IsMeant is worked out anew here, so a change to the platforms or the bindings since
        // creation decides whether anything is undone.
        if (!revertOnDestroy || !IsMeant) return;
        bool isWhole = true;
        // The &= doesn't short-circuit, so Revert still runs for the bindings after a failed one.
        // Those whose object is gone are passed over and don't count as failures.
        foreach (var binding in itemsToChange.Where(binding => binding.go != null)) isWhole &= Revert(binding);
        if (!isWhole) World.Log.Error("Override items Failed!! see previuos comments for errors and fixes");
        else if (showInfo) World.Log.Warning("Override items reverted successfuly");
    }

    bool Revert(ItemsToChange binding)
    {
        try
        {
            if (binding.UndoOverride(showInfo)) return true;
            World.Log.Error($"Error in UndoOverride: {binding.Info()}  should be {binding.oldValue}");
        }
        catch (Exception e) { World.Log.Error($"Error in UndoOverride {binding}: {(e.InnerException ?? e).Message}"); }
        return false;
    }
}
