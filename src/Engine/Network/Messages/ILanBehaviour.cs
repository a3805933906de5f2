namespace Ferrowind.Engine.Network;

/// Speaks over the local network.
public interface ILanBehaviour;
