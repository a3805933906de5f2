using System.Runtime.InteropServices;
using Jitter2.Collision;

namespace Ferrowind.Engine.Physics;

/// Who stands in whose trigger. It looks anew after each step, so it doesn't matter how anybody got there.
internal sealed class TriggerLog(PhysicsSpace space, LayerTable layers)
{
    /// Two objects, and the colliders by which they touch.
    struct Meeting
    {
        public Collider One, Other;
        public int OneLife, OtherLife, Step;
        public bool IsNew;

        /// One of them has been off and on again: they meet anew.
        public readonly bool IsPast => One.IsPlaced && One.Life != OneLife || Other.IsPlaced && Other.Life != OtherLife;
    }

    readonly Dictionary<(int, int), Meeting> meetings = [];
    readonly List<Meeting> ended = [];
    readonly List<Collider> triggers = [], near = [];
    readonly List<Solid> solids = [], others = [];
    int step;

    public void Add(Collider trigger)
    {
        if (!triggers.Contains(trigger)) triggers.Add(trigger);
    }

    /// After the movement of a step: finds who touches now.
    public void Look()
    {
        step++;
        triggers.RemoveAll(static trigger => !trigger.IsPlaced || !trigger.IsTrigger);
        foreach (var trigger in triggers)
        {
            space.FindNear(trigger.Box, near);
            foreach (var other in near)
                if (MayMeet(trigger, other)) Look(trigger, other);
        }
        foreach (var (key, meeting) in meetings)
        {
            if (meeting.Step == step) continue;
            ended.Add(meeting);
            meetings.Remove(key);
        }
    }

    bool MayMeet(Collider trigger, Collider other) =>
        (other.IsSolid || other.IsTrigger && other.Id > trigger.Id) // of two triggers one looks
        && !ReferenceEquals(other.Object, trigger.Object)
        && other.Box.Touches(trigger.Box)
        && layers.Meets(trigger.Object.Layer, other.Object.Layer);

    void Look(Collider one, Collider other)
    {
        if (one.Object.Id > other.Object.Id) (one, other) = (other, one);
        var key = (one.Object.Id, other.Object.Id);
        bool isKnown = meetings.TryGetValue(key, out var meeting);
        if (isKnown && meeting.Step == step || !Touch(one, other)) return;

        bool isNew = !isKnown || meeting.IsPast;
        if (isKnown && isNew) ended.Add(meeting);
        meetings[key] = new() { One = one, Other = other, OneLife = one.Life, OtherLife = other.Life, Step = step, IsNew = isNew };
    }

    bool Touch(Collider one, Collider other)
    {
        solids.Clear();
        others.Clear();
        one.AddSolids(other.Box, solids);
        other.AddSolids(one.Box, others);
        foreach (ref readonly var a in CollectionsMarshal.AsSpan(solids))
            foreach (ref readonly var b in CollectionsMarshal.AsSpan(others))
                if (NarrowPhase.Overlap(a, b, a.Rotation, b.Rotation, a.Position, b.Position)) return true;
        return false;
    }

    /// Tells everybody who has left, who has come and who is there. Whoever was switched off meanwhile hears nothing more.
    public void Tell()
    {
        foreach (var meeting in ended)
        {
            if (meeting.One.IsPlaced && meeting.One.Life == meeting.OneLife) meeting.One.Object.TriggerExit(meeting.Other);
            if (meeting.Other.IsPlaced && meeting.Other.Life == meeting.OtherLife) meeting.Other.Object.TriggerExit(meeting.One);
        }
        ended.Clear();

        foreach (var (_, meeting) in meetings)
        {
            if (meeting.IsNew && meeting.One.Life == meeting.OneLife) meeting.One.Object.TriggerEnter(meeting.Other);
            if (meeting.IsNew && meeting.Other.Life == meeting.OtherLife) meeting.Other.Object.TriggerEnter(meeting.One);
            if (meeting.One.Life == meeting.OneLife) meeting.One.Object.TriggerStay(meeting.Other);
            if (meeting.Other.Life == meeting.OtherLife) meeting.Other.Object.TriggerStay(meeting.One);
        }
    }
}
