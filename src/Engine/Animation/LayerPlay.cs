/*
 * Keeps two StatePlay objects for one layer and swaps their roles: current plays, while next is
 * begun when a transition opens and becomes current once the blend is over. Advance moves both on,
 * starts or ends a blend and gathers clip events; Pose and Travel then mix the two by the share
 * that the blend has reached. Transitions are looked for only outside a blend, so Advance never
 * interrupts one.
 */
using Ferrowind.Engine.Assets;

namespace Ferrowind.Engine.Animation;

/// One layer of one animator: the state it is in, and the way to the next.
internal sealed class LayerPlay
{
    readonly Animator animator;
    readonly AnimatorLayer layer;
    readonly Rig rig;
    readonly Dictionary<Clip, BoundClip> bound;

    StatePlay current, next;
    float passed, duration;

    public float Weight { get; set; }
    public bool IsBlending { get; private set; }
    public int State => current.State.Id;
    public double Runs => current.Time;
    public int NextState => IsBlending ? next.State.Id : 0;

    float NextShare => IsBlending ? passed / duration : 0;

    public LayerPlay(Animator animator, AnimatorLayer layer, AnimatorState first, Rig rig)
    {
        (this.animator, this.layer, this.rig, bound) = (animator, layer, rig, animator.ClipsOf(layer));
        (current, next) = (new(animator, this), new(animator, this));
        current.Begin(first);
        Weight = layer.Weight;
    }

    /// Begins in the state that another controller was in, if this one has it, too.
    public void GoOnLike(LayerPlay other)
    {
        Weight = other.Weight;
        var before = other.IsBlending ? other.next : other.current;
        // A blend isn't carried over, only the state it led to. Time counts runs, not seconds, so
        // 0.5 stays half way through even if the clip's length differs here.
        if (layer[before.State.Name] is { } state && other.layer.Name == layer.Name) current.Begin(state, before.Time);
    }

    /// Lists the states that were left and the calls of the clips, to be made when the whole animator has advanced.
    public void Advance(float seconds, List<AnimatorState> left, List<ClipEvent> calls)
    {
        current.Advance(seconds, calls);
        if (IsBlending)
        {
            next.Advance(seconds, calls);
            passed += seconds;
        }
        else if (OpenWay() is { } way)
        {
            Begin(way);
        }
        // Also reached right after Begin: with a duration of 0 the blend ends in this same call,
        // before NextShare could divide by it.
        if (!IsBlending || passed < duration - Clock.Tolerance) return;
        IsBlending = false;
        left.Add(current.State);
        (current, next) = (next, current);
    }

    /// Lays this layer over those below.
    public void Pose()
    {
        if (Weight <= 0) return;
        current.Mix(1 - NextShare);
        if (IsBlending) next.Mix(NextShare);
        rig.EndLayer(Math.Min(1, Weight));
    }

    public Vector3 Travel() => current.Travel() * (1 - NextShare) + (IsBlending ? next.Travel() * NextShare : Vector3.Zero);

    public BoundClip Bound(Clip clip)
    {
        var played = animator.Controller!.Played(clip);
        if (!bound.TryGetValue(played, out var found)) bound[played] = found = new(played, rig, layer.Bones);
        return found;
    }

    void Begin(Transition way)
    {
        foreach (var condition in way.Conditions) animator.TakeTrigger(condition.Parameter);
        // With 0.3 seconds wanted and 0.2 left of the clip, the blend takes 0.2 and so ends with
        // the clip.
        duration = way.WaitsForEnd ? Math.Min(way.Seconds, current.SecondsLeft) : way.Seconds;
        passed = 0;
        IsBlending = true;
        next.Begin(way.Target);
    }

    Transition? OpenWay()
    {
        foreach (var way in layer.FromAny)
        {
            // Without a trigger, a way into the current state would restart it again and again
            // while its conditions hold. Begin takes the trigger, so such a way may restart the
            // state, or cut short one that ends by itself.
            if (IsOpen(way) && (NeedsTrigger(way) || way.Target != current.State && !current.State.EndsByItself)) return way;
        }
        foreach (var way in current.State.Ways)
        {
            if (IsOpen(way)) return way;
        }
        return null;
    }

    bool NeedsTrigger(Transition way)
    {
        foreach (var condition in way.Conditions)
        {
            if (animator.IsTrigger(condition.Parameter)) return true;
        }
        return false;
    }

    bool IsOpen(Transition way)
    {
        if (way.WaitsForEnd && current.SecondsLeft > way.Seconds + Clock.Tolerance) return false;
        foreach (var condition in way.Conditions)
        {
            if (!condition.Holds(animator.GetFloat(condition.Parameter))) return false;
        }
        return true;
    }
}
