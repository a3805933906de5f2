namespace Ferrowind;

/// What the mediators of all player features share: whom a player belongs to.
public abstract class PlayerFeatureMediator<T>(T feature) : FeatureMediator<T>(feature) where T : class, IPlayerParticipant
{
    /// The human at this computer: never a bot, and online only the copy that this computer owns.
    public bool IsLocalPlayer() => (Twin == null || Twin.IsLocalPlayer()) && !Feature.IsAI;
}
