namespace Ferrowind.Engine.Network;

/// Whose game may send a message: the one that runs the object, the one that owns it, or the one that decides for all.
public enum By { Runner, Owner, RunnerOrDecider, OwnerOrDecider, Decider, Anybody }
