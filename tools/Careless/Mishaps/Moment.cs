namespace Ferrowind.Careless;

enum Moment { ArenaLoads, RoundBegins, FirstSeconds, MidRound, Gate, LastSeconds, ScoreboardComes, Scoreboard, NextRoundBegins, ArenaChanges }
