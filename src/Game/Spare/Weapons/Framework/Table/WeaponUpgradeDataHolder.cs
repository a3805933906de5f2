using System.Runtime.InteropServices;
using System.Text.Json.Serialization;

namespace Ferrowind;

public sealed partial class WeaponUpgradeDataHolder
{
    public string GetClassOfWeapon(int gunId) => GetWeaponUpgradeDataOf(gunId).gunClass ?? "";
}
