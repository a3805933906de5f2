namespace Ferrowind.Engine.Physics;

/// A force acts during the next physics step only, an impulse changes the speed at once.
public enum ForceKind { Force, Impulse }
