namespace Ferrowind.Engine.Network;

/// What came from another game can't be read.
public sealed class BadFrameException(string why) : Exception(why);
