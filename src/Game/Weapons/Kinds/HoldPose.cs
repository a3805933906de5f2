namespace Ferrowind;

/// Lowered: ready, but not allowed to fire yet. Retracted: out of the way.
public enum HoldPose { Normal, Aimed, Lowered, Retracted }
