namespace Ferrowind.Engine.Network;

/// Speaks in an online room.
public interface IRoomBehaviour;
