using Ferrowind.Engine.Assets;

namespace Ferrowind.Engine.Animation;

/// A state on its way: how far it has come, and how much each of its clips counts.
internal sealed class StatePlay(Animator animator, LayerPlay layer)
{
    const float FullStrideFrom = 4;

    float[] shares = new float[4];
    double before;
    float rate; // runs a second

    public AnimatorState State { get; private set; } = null!;

    /// Runs of the clip since the state began: 1 is its end.
    public double Time { get; private set; }

    public float SecondsLeft => rate > 0 ? (float)(1 - Time) / rate : Time >= 1 ? 0 : float.PositiveInfinity;

    Vector2 Place => new(animator.GetFloat(State.BlendX), animator.GetFloat(State.BlendY));

    public void Begin(AnimatorState state, double time = 0)
    {
        State = state;
        Time = before = time;
        if (shares.Length < state.Clips.Length) shares = new float[state.Clips.Length];
        Weigh();
    }

    public void Advance(float seconds, List<ClipEvent> events)
    {
        Weigh();
        before = Time;
        Time += seconds * rate;
        for (int i = 0; i < State.Clips.Length; i++)
        {
            if (shares[i] > 0) ClipCalls.Collect(animator.Controller!.Played(State.Clips[i].Clip), before, Time, events);
        }
    }

    public void Mix(float share)
    {
        for (int i = 0; i < State.Clips.Length; i++)
        {
            if (shares[i] > 0) layer.Bound(State.Clips[i].Clip).Mix(Time, shares[i] * share);
        }
    }

    public Vector3 Travel()
    {
        var way = Vector3.Zero;
        for (int i = 0; i < State.Clips.Length; i++)
        {
            if (shares[i] > 0) way += layer.Bound(State.Clips[i].Clip).Travel(before, Time) * shares[i];
        }
        return way;
    }

    void Weigh()
    {
        var clips = State.Clips;
        if (clips.Length == 1) shares[0] = 1;
        else BlendPoint.Weigh(clips, Place, shares);

        float length = 0, moving = 0;
        var stride = Vector2.Zero; // the way that the feet make in one run of the mixed clips
        for (int i = 0; i < clips.Length; i++)
        {
            float part = animator.Controller!.Played(clips[i].Clip).Length * shares[i];
            length += part;
            stride += clips[i].At * part;
            if (clips[i].At != Vector2.Zero) moving += shares[i];
        }
        float speed = animator.Speed * State.Speed * (State.SpeedId is { } parameter ? animator.GetFloat(parameter) : 1);
        rate = speed / Math.Max(length, Clip.ShortestLength);
        if (State.Strides) rate += (StepRate(stride, Place) * speed - rate) * Math.Min(1, moving * FullStrideFrom);
    }

    /// Runs a second in which the feet make as much way as the figure.
    static float StepRate(Vector2 stride, Vector2 wanted)
    {
        float way = Vector2.Dot(stride, wanted);
        return way > 0 ? wanted.LengthSquared() / way : 0;
    }
}
