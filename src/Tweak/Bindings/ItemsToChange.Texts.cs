/*
 * Builds the log texts of a binding from its names, its parameter and its operation; they look up
 * the member's type and parse the parameter anew.
 */
namespace Ostrikan;

/// How a binding speaks of itself in the log.
public sealed partial class ItemsToChange
{
    string ObjectName => go == null ? "<MISSING>" : go.Name;

    /// <summary>
    /// Only numbers and vectors are calculated with, so flags, texts, enumerations and members not
    /// found show "=".
    /// </summary>
    public string OperationSign() => VariableType == typeof(int) || VariableType == typeof(float) || VariableType == typeof(Vector3) ? operation switch
    {
        OperationType.Add => "+",
        OperationType.Substract => "-",
        OperationType.Mul => "*",
        OperationType.Div => "/",
        _ => "=",
    } : "=";

    public override string ToString() =>
        $"[{ObjectName}->{Component}->{Variable} | T: ({VariableType}) | Value: {_input} => {(param == "" ? "Void => " : "")}{ParsedInput} {operation}]";

    /// <summary>
    /// The short form cuts the namespace: "A.B.Lamp" becomes "Lamp". Without a dot LastIndexOf
    /// gives -1, and the name stays whole from index 0.
    /// </summary>
    public string ToString(bool shortStr) => shortStr
        ? $"{ObjectName}->{Component[(Component.LastIndexOf('.') + 1)..]}->{Variable}"
        : $"[{ObjectName}->{Component}->{Variable} | T: ({VariableType}) | Value: {_input} => {(param == "" ? "Void" : param)} => {ParsedInput} {operation}]";

    public string Info() => $"{ObjectName}->{Component}->{Variable} => {ParsedInput} ({VariableType}) {operation}";

    public string OverrideInfo(bool revert, string? desc) =>
        $"[{(string.IsNullOrEmpty(desc) ? revert ? "Revert" : "Override" : desc)}: {Info()}{(revert ? $" => {oldValue ?? "<NULL>"}" : "")}]";
}
