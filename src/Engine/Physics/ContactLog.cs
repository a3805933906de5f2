using System.Runtime.InteropServices;

namespace Ferrowind.Engine.Physics;

/// Remembers which solid colliders touch, and tells both when they begin to.
internal sealed class ContactLog
{
    struct Touch
    {
        public Collider One, Other;
        public int OneLife, OtherLife, Step;

        /// Both rest: the simulation no longer looks at them, but they touch all the same.
        public readonly bool Sleeps => One.Carrier?.Inner.IsActive != true && Other.Carrier?.Inner.IsActive != true;

        public readonly bool IsStale => !One.IsPlaced || !Other.IsPlaced || One.Life != OneLife || Other.Life != OtherLife;
    }

    readonly Dictionary<(int, int), Touch> touching = [];
    readonly List<(Touch Touch, Contact Contact)> begun = [];
    int step;

    /// The normal leads from the one into the other, the speed is that of their coming together.
    public void Meet(Collider one, Collider other, Vector3 point, Vector3 normal, float speed)
    {
        if (one.Id > other.Id) (one, other, normal) = (other, one, -normal);
        ref var touch = ref CollectionsMarshal.GetValueRefOrAddDefault(touching, (one.Id, other.Id), out bool isKnown);
        bool goesOn = isKnown && !touch.IsStale;
        touch = new() { One = one, Other = other, OneLife = one.Life, OtherLife = other.Life, Step = step };
        if (!goesOn) begun.Add((touch, new() { Other = other, Point = point, Normal = -normal, Speed = speed }));
    }

    /// After a step: forgets who has parted and tells who has met.
    public void Tell()
    {
        foreach (var (key, touch) in touching)
            if (touch.IsStale || touch.Step != step && !touch.Sleeps) touching.Remove(key);
        step++;

        foreach (var (touch, contact) in begun)
        {
            if (touch.One.Life == touch.OneLife) Tell(touch.One, contact);
            if (touch.Other.Life == touch.OtherLife) Tell(touch.Other, contact with { Other = touch.One, Normal = -contact.Normal });
        }
        begun.Clear();
    }

    /// The object with the shape hears of it, and that with the body.
    static void Tell(Collider collider, Contact contact)
    {
        var body = collider.Carrier?.Owner.Object ?? collider.Object;
        collider.Object.Contact(contact);
        if (!ReferenceEquals(body, collider.Object)) body.Contact(contact);
    }
}
