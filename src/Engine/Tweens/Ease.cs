namespace Ferrowind.Engine;

/// How a tween spreads its way over its time. Back goes a little too far and returns, Elastic swings around its goal.
public enum Ease { Linear, SineIn, SineOut, SineInOut, QuadIn, QuadOut, QuadInOut, CubicIn, CubicOut, CubicInOut, BackOut, BackInOut, ElasticIn, ElasticOut }
