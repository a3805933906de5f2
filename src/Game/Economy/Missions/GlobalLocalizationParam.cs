namespace Ferrowind;

/// Knows the numbers and names that texts leave open, as long as it is there.
public sealed class GlobalLocalizationParam : Component
{
    string _value = "", _round = "", _gunName = "", _staticString = "";

    protected override void OnEnable()
    {
        World.Texts.Parameters.Add(GetParameterValue);
        World.Texts.Refresh();
    }

    protected override void OnDisable() => World.Texts.Parameters.Remove(GetParameterValue);

    public void SetParameters(int value, int gunId, int round, string staticString) =>
        (_value, _round, _gunName, _staticString) =
            ($"{value}", $"{round}", WeaponUpgradeDataHolder.Instance.GetWeaponUpgradeDataOf(gunId).name ?? "", staticString);

    public string? GetParameterValue(string paramName) => paramName switch
    {
        "VALUE" => _value,
        "ROUND" => _round,
        "GUNNAME" => _gunName,
        "STATIC" => _staticString,
        _ => null,
    };
}
