namespace Ferrowind;

/// A feature of a player, or the component that speaks a network for it.
public interface IPlayerParticipant
{
    /// A bot that this computer runs.
    bool IsAI { get; set; }

    bool IsLocalPlayer();
}
