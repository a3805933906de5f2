namespace Ferrowind.Tests.Content;

/// The weapons by who sells, lends or hands them out.
static class Arsenal
{
    public const int Knife = 31, Axe = 32, MedKit = 33, Rocket = 37, Blast = 500;
    public const int TopLevel = 50;

    public static readonly Dictionary<int, Row> ById = Row.File("weapons")["weapons"].List.ToDictionary(w => w["weaponId"].Int);
    public static readonly int[] Primary = Of("Primary"), Secondary = Of("Secondary"), Premium = Of("PremiumPrimary", "PremiumSecondary"),
        Equipment = [.. Of("Explosive"), MedKit];

    public static readonly int[] OwnedAtFirst = [0, 3, 22, 4], Special = [28, 9], OfBots = [0, 3, 1, 5, 4], OfRentCrate = [13, 1, 12, 5, 2];
    public static readonly int[] OfTutorial = [10, 24], OfCrates = [40, 30, 25, 45, 44], OfDailyGifts = [4, 6, 28, 9];

    /// What a good round earns: second place with 15 kills, 4 of them head shots.
    public static readonly (int Xp, int Cash, int Gold) Round = (280 + 15 * 40 + 4 * 10, 400, 80);

    public static bool IsForCash(Row weapon) => weapon["weaponCategory"].Text is "Primary" or "Secondary";
    public static string Label(Row weapon) => $"weapon {weapon["weaponId"].Int} {weapon["name"].Text}";

    static int[] Of(params string[] categories) => [.. ById.Values.Where(w => categories.Contains(w["weaponCategory"].Text)).Select(w => w["weaponId"].Int)];
}
