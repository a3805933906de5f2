namespace Ferrowind.Engine.Storage;

/// Another program keeps a player's files shut. They are whole, so that nothing may begin in their place.
public sealed class FilesHeldException(string file) : Exception($"Another program holds {file}");
