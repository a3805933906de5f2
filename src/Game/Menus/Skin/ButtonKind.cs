namespace Ferrowind;

/// What a button is for: the one that one wants to press, any other, buying and joining, leaving.
public enum ButtonKind { Primary, Plain, Good, Danger }
