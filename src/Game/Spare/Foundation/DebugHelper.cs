namespace Ferrowind;

public sealed partial class DebugHelper
{
    public List<string> scriptList = [];
    public List<bool> allowanceList = [];

    /// The very lists of the record: whoever changes one changes both.
    protected override void OnCreate() => (scriptList, allowanceList) = (DebugHelperData.ScriptNames, DebugHelperData.AllowanceList);
}
