namespace Ferrowind.Engine.Network;

/// Which copies of the object take a message.
public enum To { Others, AllButOwner, All }
