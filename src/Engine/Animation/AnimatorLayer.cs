using Ferrowind.Engine.Assets;

namespace Ferrowind.Engine.Animation;

/// States of which one shows at a time, over the layers below.
public sealed class AnimatorLayer
{
    readonly List<AnimatorState> states = [];

    public string Name { get; }

    /// Where the layer begins: the first state that was added, unless another is set.
    public AnimatorState? First { get; set; }

    /// How much it counts at the beginning, 0 to 1.
    public float Weight { get; set; } = 1;

    internal IReadOnlyList<string> Bones { get; }
    internal List<Transition> FromAny { get; } = [];

    internal AnimatorLayer(string name, string[] bones) => (Name, Bones) = (name, bones);

    public AnimatorState? this[string state] => states.Find(each => each.Name == state);

    public AnimatorState AddState(string name, Clip? clip = null)
    {
        var state = new AnimatorState(this, name);
        if (clip != null) state.Clips = [new(Vector2.Zero, clip)];
        states.Add(state);
        First ??= state;
        return state;
    }

    /// A way to a state from all others. Only a trigger leads back into the same state, or out of one that ends by itself.
    public Transition AnyTo(AnimatorState state)
    {
        var way = new Transition(state);
        FromAny.Add(way);
        return way;
    }
}
