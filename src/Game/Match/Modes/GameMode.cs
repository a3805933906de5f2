namespace Ferrowind;

/// The rules of a match. The words are also those of menus, rooms and broadcasts.
public enum GameMode { DeathMatch, SurvivalMatch, TeamdeathMatch, HardcoreMode, FlagMode, BombMode, None }
