namespace Ferrowind.Engine.Animation;

/// A trigger is on until a transition takes it.
public enum ParameterKind { Float, Int, Bool, Trigger }
