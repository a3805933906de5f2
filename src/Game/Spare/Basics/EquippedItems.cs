namespace Ferrowind;

/// What a player wears, as numbers.
public static class EquippedItems
{
    extension(PlayerConfig)
    {
        /// The body of the chosen soldier, and his clothes.
        public static List<int> ConvertStringToList()
        {
            var store = DataManager.Instance;
            return [store.GetEquippedPlayerCombinationId(), store.GetEquippedPlayerData()?.equippedTextureId ?? 0];
        }
    }
}
