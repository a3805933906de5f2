namespace Ferrowind.Engine.Navigation;

/// Ladders are climbed both ways, jumps are made from the first point to the second only.
public enum CrossingKind { Ladder, Jump }
