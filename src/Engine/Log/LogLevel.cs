namespace Ferrowind.Engine;

public enum LogLevel { Info, Warning, Error }
