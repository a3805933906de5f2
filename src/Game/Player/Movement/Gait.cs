namespace Ferrowind;

/// How somebody's legs move. Each stride is two steps: a foot comes down at every half.
public readonly record struct Gait(double Strides, float Pace, bool IsLow);
