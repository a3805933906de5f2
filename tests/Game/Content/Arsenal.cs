namespace Ferrowind.Tests.Content;

/// The weapons by who sells, lends or hands them out. Saved profiles and the shop rely on these numbers.
static class Arsenal
{
    public const int Knife = 31, Axe = 32, MedKit = 33, Rocket = 37, Blast = 500;
    public const int TopGunLevel = 21, TopLevel = 50;

    public static readonly int[] Primary = [0, 3, 4, 1, 12, 5, 2, 11, 7, 13, 6, 18, 17, 16, 14, 8, 19, 20, 21, 10, 9];
    public static readonly int[] Secondary = [22, 24, 26, 27, 23, 28];
    public static readonly int[] Premium = [40, 30, 25, 45, 44, 38, 41, 43, 42, 15, 46, 39];
    public static readonly int[] Equipment = [29, 34, 35, 36, MedKit];
    public static readonly int[] OwnedAtFirst = [0, 3, 22, 4], Special = [28, 9], OfBots = [0, 3, 1, 5, 4], OfRentCrate = [13, 1, 12, 5, 2];
    public static readonly int[] OfTutorial = [10, 24], OfCrates = [40, 30, 25, 45, 44], OfDailyGifts = [4, 6, 28, 9];

    public static readonly Dictionary<int, Row> ById = Row.File("weapons")["weapons"].List.ToDictionary(w => w["weaponId"].Int);

    /// What a good round earns: second place with 15 kills, 4 of them head shots.
    public static readonly (int Xp, int Cash, int Gold) Round = (280 + 15 * 40 + 4 * 10, 400, 80);

    public static string Label(Row weapon) => $"weapon {weapon["weaponId"].Int} {weapon["name"].Text}";
}
