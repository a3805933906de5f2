using System.Text.Json.Serialization;

namespace Ferrowind;

public sealed class WeaponPlans
{
    static readonly WorldValue<WeaponPlans> instance = new(() => DataTable.Read<WeaponPlans>("weapons", table => table.weapons));

    [JsonPropertyName("weapons")]
    public List<WeaponPlan> weapons = [];

    public static List<WeaponPlan> All => instance.Value.weapons;
}
