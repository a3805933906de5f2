/*
 * Checks when triggers report that something enters, stays or leaves. Trigger makes a box of size
 * 2 with a Witness, which notes the calls as +name and -name; the tests place or change things,
 * run the yard and read the notes. Reading empties them, so a check sees just what came since the
 * last one, while the count of stays keeps growing.
 */
using Ferrowind.Engine.Physics;

namespace Ferrowind.Tests.Physics;

public sealed class TriggerTests
{
    static Witness Trigger(Yard yard, string name, Vector3 at) => yard.Box(name, at, new(2), with: o =>
    {
        o.Get<BoxCollider>()!.IsTrigger = true;
        o.Add<Witness>();
    }).Get<Witness>()!;

    [Theory]
    [InlineData("trigger")]
    [InlineData("mover")]
    [InlineData("solid")]
    [InlineData("body")]
    [InlineData("kinematic body")]
    public void Any_two_colliders_meet_when_one_is_a_trigger(string kind)
    {
        using var yard = new Yard(withFloor: false);
        var zone = Trigger(yard, "zone", new(0, 50, 0));
        // A guest that is itself a trigger brings its Witness along. The others get one below, so
        // that both sides of the pair can be read.
        var guest = kind == "trigger" ? Trigger(yard, "guest", default).Object
            : kind == "mover" ? yard.Mover(default, "guest").Object
            : yard.Box("guest", default, new(1));
        // There is no floor, so a free body would fall away from its place if it had gravity.
        if (kind.EndsWith("body", StringComparison.Ordinal)) guest.Add<RigidBody>(b => (b.Kinematic, b.Gravity) = (kind != "body", false));
        if (guest.Get<Witness>() == null) guest.Add<Witness>();
        var witness = guest.Get<Witness>()!;
        yard.Run(0.1f);
        Assert.Equal("", zone.Read());

        guest.Transform.Position = new(0, 50, 0); // a teleport is enough
        yard.Run(0.02f);
        Assert.Equal("+guest", zone.Read());
        Assert.Equal("+zone", witness.Read());
        // The step that reports the entry counts as a stay too: 1 now, and 6 after the five steps
        // that fit into 0.1 seconds.
        Assert.Equal(1, zone.Stays);

        yard.Run(0.1f);
        Assert.Equal("", zone.Read());
        Assert.Equal(6, witness.Stays);

        guest.Transform.Position = default;
        yard.Run(0.02f);
        Assert.Equal("-guest", zone.Read());
        Assert.Equal("-zone", witness.Read());
    }

    [Fact]
    public void Who_is_switched_off_leaves_and_enters_again_when_switched_on()
    {
        // Layers 0 and 7 do not meet here, which makes a change of the guest's layer to 7 one more
        // way to switch it off.
        using var yard = new Yard(withFloor: false, setup: w => w.Layers.Meet(0, 7, false));
        var zone = Trigger(yard, "zone", default);
        var guest = yard.Mover(default, "guest");
        yard.Run(0.02f);
        Assert.Equal("+guest", zone.Read());

        // Every round has to end with the guest switched on and inside, because the next one
        // expects to see it leave.
        foreach (var (off, on) in new (Action, Action)[]
        {
            (() => guest.Object.Active = false, () => guest.Object.Active = true),
            (() => guest.Enabled = false, () => guest.Enabled = true),
            (() => guest.DetectsCollisions = false, () => guest.DetectsCollisions = true),
            (() => guest.Object.Layer = 7, () => guest.Object.Layer = 0),
        })
        {
            off();
            yard.Run(0.02f);
            Assert.Equal("-guest", zone.Read());
            on();
            yard.Run(0.02f);
            Assert.Equal("+guest", zone.Read());
        }

        guest.Object.Active = false; // back to the pool and out again between two steps
        guest.Object.Active = true;
        yard.Run(0.02f);
        // Off and on between two steps is not passed over: the pair ends and begins anew, and the
        // leaving is told first.
        Assert.Equal("-guest, +guest", zone.Read());

        guest.Object.DestroyNow();
        yard.Run(0.02f);
        // Leaving is told even for a destroyed guest, and its name can still be read at that time.
        Assert.Equal("-guest", zone.Read());
    }

    [Fact]
    public void Two_objects_make_one_pair_and_hit_boxes_none()
    {
        using var yard = new Yard(withFloor: false);
        var zone = Trigger(yard, "zone", default);
        // Both shapes lie in the zone, yet the entry is told once for the object. The box that is
        // QueryOnly lies there too and is not told at all.
        yard.Box("two shapes", default, new(1), with: o => o.Add<SphereCollider>());
        yard.Box("hit box", default, new(1), with: o => o.Get<BoxCollider>()!.QueryOnly = true);
        yard.Run(0.02f);
        Assert.Equal("+two shapes", zone.Read());
    }

    [Fact]
    public void An_object_hears_nothing_more_once_it_is_off()
    {
        using var yard = new Yard(withFloor: false);
        var rocket = Trigger(yard, "rocket", default);
        yard.Box("one", default, new(1));
        yard.Box("other", default, new(1));
        // Switches the rocket off in the middle of its first entry, while the other box lies in it
        // as well. After that no second entry, stay or leaving may arrive.
        rocket.Entered = _ => rocket.Object.Active = false;
        yard.Run(0.1f);
        Assert.Equal("+one", rocket.Read());
        Assert.Equal(0, rocket.Stays);
    }
}
