namespace Ferrowind;

/// Finds players by the name of their object, which is their unique id, or by their number.
public interface IPlayerObjectProvider
{
    PlayerManager? GetPlayer(string uniqueId);
    SceneObject? GetPlayerObject(string uniqueId);
    PlayerManager? GetPlayer(int id);
    SceneObject? GetPlayerObject(int id);
}
