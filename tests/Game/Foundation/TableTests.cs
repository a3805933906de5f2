/*
 * Tests the lookup tables for weapons, levels, players and countries against known rows, and
 * against keys they do not have.
 */
namespace Ferrowind.Tests;

public sealed class TableTests
{
    [Fact]
    public void Tables_answer_by_id_and_by_name()
    {
        using var player = new Player();
        var weapons = WeaponUpgradeDataHolder.Instance;
        var carbine = weapons.GetWeaponUpgradeDataOf("MK18");
        Assert.Equal((4, WeaponCategory.Primary, "ClassRifle", 25, 4),
            (carbine.weaponId, carbine.weaponCategory, carbine.gunClass, carbine.defaultParameters.clipsize, carbine.weaponUpgradeParameters!.Count));
        // Unknown ids and names give an empty answer and no exception.
        Assert.Equal((WeaponCategory.None, "", null),
            (weapons.GetCategoryOfWeapon(999), weapons.GetClassOfWeapon(999), weapons.GetWeaponUpgradeDataOf("").name));
        // Covers levels 0 to 3 together, sorted by place in the table and not by level.
        Assert.Equal(weapons.GetWeaponsDownAtLevel(3),
            Enumerable.Range(0, 4).SelectMany(weapons.GetWeaponsAtLevel).OrderBy(id => weapons.weaponUpgradeDataList.FindIndex(w => w.weaponId == id)));

        // Level 51 has no requirement and gives 0.
        Assert.Equal((650, 84f, 0),
            (LevelDataHolder.Instance.GetRequiredXP(2), LevelDataHolder.Instance.GetLevelRewards(2).gold, LevelDataHolder.Instance.GetRequiredXP(51)));
        Assert.Equal((1, 0), (PlayerCombinationsHolder.Instance.GetPlayer(9).playerId, PlayerCombinationsHolder.Instance.GetPlayer(99).playerId));
        Assert.Equal(8, PlayerCombinationsHolder.Instance.GetPlayerTexturePrice(15));

        var countries = CountryDataHolder.Instance;
        // An unknown country name falls back to id 1, an unknown id to an empty name.
        Assert.Equal((9, 1, ""), (countries.GetCountryIdByName("Germany"), countries.GetCountryIdByName("Atlantis"), countries.GetCountryNameById(99)));
        var names = countries.RandomPlayerNamesList("Germany", 1000);
        // Asking for 1000 names gives each name of the country just once; sorting both sides
        // leaves the random order out of account.
        Assert.Equal(countries.GetPlayerNamesList("Germany").Order(), names.Order());
        Assert.Equal(4, UpdateChecker.FeedPages.Count);
    }
}
