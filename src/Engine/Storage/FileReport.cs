namespace Ferrowind.Engine.Storage;

/// For the game, which tells the player in its own words. Place is the folder where his old files lie now, if any do.
public readonly record struct FileReport(FileTrouble Trouble, string Place = "");
