namespace Ferrowind;

/// What a player wears, as a text and as numbers.
public static class EquippedItems
{
    extension(PlayerConfig)
    {
        public static string SavePlayerItems(List<int> items) => Utility.ToCommaSeparateList(items);

        /// The body of the chosen soldier, and his clothes.
        public static List<int> ConvertStringToList()
        {
            var store = DataManager.Instance;
            return [store.GetEquippedPlayerCombinationId(), store.GetEquippedPlayerData()?.equippedTextureId ?? 0];
        }
    }
}
