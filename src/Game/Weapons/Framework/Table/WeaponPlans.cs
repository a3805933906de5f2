using System.Text.Json.Serialization;

namespace Ferrowind;

public sealed class WeaponPlans
{
    static readonly WorldValue<WeaponPlans> instance = new(() => DataTable.Read<WeaponPlans>("weapons", table => table.weapons));

    [JsonPropertyName("weapons")]
    public List<WeaponPlan> weapons = [];

    public static List<WeaponPlan> All => instance.Value.weapons;
}

/// How a weapon is put together and handled. What it costs and what its levels bring stands in WeaponUpgradeData.
public sealed class WeaponPlan
{
    public int weaponId;

    /// The class that drives it. A second one with "ThirdPerson" behind its name drives the model in a soldier's hands, where that moves otherwise.
    public string kind = "";
    public string weaponType = "";

    /// The moves of a soldier who holds it: rifle, pistol ...; none for those with a controller of their own.
    public string? bodyClips;

    /// Seconds from shot to shot, whoever holds it.
    public float fireInterval;

    /// Seconds that its moves before the player's eyes take.
    public Dictionary<string, decimal> clips = [];

    /// Beyond the 200 units that every shot reaches.
    public float range;
    public int projectilecount = 1;

    /// What a launcher sets off.
    public string projectile = Rockets.Rocket;

    /// By the moment at which they are heard.
    public Dictionary<string, string> sounds = [];
}
