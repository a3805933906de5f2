namespace Ferrowind;

/// With whom one plays. Each arena has a scene for each kind, which ends with its name.
public enum MatchKind { Alone, Lan, Online }
