namespace Ferrowind.Engine.Animation;

/// A way to another state, open while all its conditions hold.
public sealed class Transition
{
    internal AnimatorState Target { get; }
    internal List<Condition> Conditions { get; } = [];
    internal bool WaitsForEnd { get; private set; }
    internal float Seconds { get; private set; }

    internal Transition(AnimatorState target) => Target = target;

    /// A trigger or bool that is on; or a number in a range, both ends excluded.
    public Transition When(string parameter, float above = 0, float below = float.PositiveInfinity) =>
        Add(new(Animator.Id(parameter), above, below, true));

    /// A bool that is off, or a number that isn't above 0.
    public Transition Unless(string parameter) => Add(new(Animator.Id(parameter), 0, float.PositiveInfinity, false));

    /// Opens when the state's clip is over. The blend is part of that time: the state lasts exactly as long as its clip.
    public Transition AtEnd()
    {
        WaitsForEnd = true;
        return this;
    }

    /// Blends for some seconds; otherwise the next state shows at once.
    public Transition Over(float seconds)
    {
        Seconds = seconds;
        return this;
    }

    Transition Add(Condition condition)
    {
        Conditions.Add(condition);
        return this;
    }
}
