namespace Ferrowind.Engine.Animation;

/// Whether a parameter lies between two values, or doesn't.
internal readonly record struct Condition(int Parameter, float Above, float Below, bool Wanted)
{
    public bool Holds(float value) => (value > Above && value < Below) == Wanted;
}
