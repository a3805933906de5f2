using Ferrowind.Engine.Assets;

namespace Ferrowind.Engine.Animation;

/// A clip, or a blend of clips by one or two parameters, and the ways to other states.
public sealed class AnimatorState
{
    public string Name { get; }
    public float Speed { get; set; } = 1;

    /// A parameter by which the speed is multiplied.
    public string? SpeedParameter
    {
        get;
        set
        {
            field = value;
            SpeedId = value == null ? null : Animator.Id(value);
        }
    }

    /// The parameters of a blend tell how fast the figure goes: it steps as often as that needs, so that no foot slides.
    public bool Strides { get; set; }

    /// The animator has left this state for another one.
    public event Action<Animator>? OnExit;

    internal int Id { get; }
    internal int? SpeedId { get; private set; }
    internal List<Transition> Ways { get; } = [];
    internal BlendPoint[] Clips { get; set; } = [];
    internal int BlendX { get; private set; }
    internal int BlendY { get; private set; }
    internal bool EndsByItself => Ways.Exists(static way => way.WaitsForEnd);

    internal AnimatorState(AnimatorLayer layer, string name) => (Name, Id) = (name, Animator.Id($"{layer.Name}.{name}"));

    /// The clips whose places lie nearest to the parameter's value are mixed; all run in step.
    public AnimatorState Blend(string parameter, params (float At, Clip Clip)[] clips)
    {
        BlendX = Animator.Id(parameter);
        Clips = [.. clips.Select(each => new BlendPoint(new(each.At, 0), each.Clip))];
        return this;
    }

    public AnimatorState Blend(string x, string y, params (Vector2 At, Clip Clip)[] clips)
    {
        (BlendX, BlendY) = (Animator.Id(x), Animator.Id(y));
        Clips = [.. clips.Select(each => new BlendPoint(each.At, each.Clip))];
        return this;
    }

    public Transition To(AnimatorState state)
    {
        var way = new Transition(state);
        Ways.Add(way);
        return way;
    }

    internal void Left(Animator by) => by.World.Log.Raise(OnExit, by, by);
}
