namespace Ferrowind;

public static class PlayerParticipantExtension
{
    extension(IPlayerParticipant participant)
    {
        /// This computer decides for the player: he is the human here, or one of its bots. For all others it repeats what it is told.
        public bool RunsHere => participant.IsLocalPlayer() || participant.IsAI;
    }
}
