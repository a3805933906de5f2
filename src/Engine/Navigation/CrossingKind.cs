namespace Ferrowind.Engine.Navigation;

/// Ladders are climbed both ways, jumps are made from the first point to the second only, and who walks into a passage is carried to its end.
public enum CrossingKind { Ladder, Jump, Passage }
