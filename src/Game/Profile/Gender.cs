namespace Ferrowind;

/// As it is kept under "Gender".
public enum Gender { Unknown, Female, Male }
