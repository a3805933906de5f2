namespace Ferrowind;

/// Which of a weapon's two models: that before the player's own eyes, or that in a soldier's hands.
public enum CharacterType { FPS, ThirdPerson }
