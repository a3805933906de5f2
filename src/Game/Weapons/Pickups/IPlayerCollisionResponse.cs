namespace Ferrowind;

/// What a player does about things that he walks into.
public interface IPlayerCollisionResponse
{
    void CollisionOccured(Transform owner, Transform collisionPartner);
    void CollisionExited(Transform owner, Transform collisionPartner);
}
