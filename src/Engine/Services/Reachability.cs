namespace Ferrowind.Engine.Services;

public enum Reachability { None, Local }
