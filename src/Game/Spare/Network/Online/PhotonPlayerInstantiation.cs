/*
 * Forgets the players and finds prefabs by character id.
 */
namespace Ferrowind;

public sealed partial class PhotonPlayerInstantiation
{
    /// The soldiers themselves stay.
    public void ResetAllData() => players.Clear();

    /// <summary>
    /// Ids begin at 1, so 1 gives the first prefab; 0 or an id past the end gives null.
    /// </summary>
    public PlayerManager? GetPlayerPrefab(int characterId) => playerPrefabs.ElementAtOrDefault(characterId - 1);
    public PlayerManager? GetBotPrefab(int characterId) => botPrefabs.ElementAtOrDefault(characterId - 1);
}
