namespace Ferrowind;

/// Asks the match manager of the moment; without one nobody is known.
public sealed class PlayerObjectProviderFromGameManager : IPlayerObjectProvider
{
    public PlayerManager? GetPlayer(string uniqueId) => GameManager.Instance?.GetPlayerOfId(uniqueId);
    public SceneObject? GetPlayerObject(string uniqueId) => GameManager.Instance?.GetPlayerObjectOfId(uniqueId);
    public PlayerManager? GetPlayer(int id) => GameManager.Instance?.GetPlayerOfId(id);
    public SceneObject? GetPlayerObject(int id) => GameManager.Instance?.GetPlayerObjectOfId(id);
}
