namespace Ferrowind.Rooms;

/// A message that no honest game sends.
public sealed class BadMessageException(string why) : Exception(why);
