namespace Ferrowind.Engine.Storage;

/// Two places whose keys have nothing to do with each other.
public enum SavePlace { Preferences, File }
