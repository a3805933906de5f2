/*
 * Tests what Copy does with the fields, children and event subscriptions of an object. References
 * to parts inside the copied tree must lead to the matching parts of the twin, while references to
 * anything outside stay as they are. The component classes at the end hold one field for each
 * shape of data that has to come through, and Diary shows which callbacks ran. Templates differ
 * from live objects in two ways: nothing in them runs, and their subscriptions go along to the
 * twin.
 */
namespace Ferrowind.Tests;

public sealed class CopyTests
{
    [Fact]
    public void A_twin_has_values_of_its_own_and_knows_its_own_parts()
    {
        using var world = Play.World();
        using var _ = world.Enter();
        var outside = new SceneObject("outside");
        var original = new SceneObject("gun") { Tag = "Weapon", Layer = 3 };
        var barrel = new SceneObject("barrel", original.Transform) { Active = false };
        var gun = original.Add<Gun>(g =>
        {
            g.Barrel = barrel;
            g.Outside = outside;
            g.SetRounds(7);
            // One list holds all three cases: a part of the tree, which is replaced by its twin,
            // an outside object, which is kept, and null.
            g.Parts = [barrel, outside, null];
            g.ByPart[barrel] = "barrel";
            // A link that points to itself: a copy that did not remember what it had already
            // copied would never end here.
            g.Ring.Next = g.Ring;
            g.Sizes = [barrel.Transform];
            g.Pair = (barrel, 5);
            g.Grid[0, 1] = barrel;
            g.Seen.Add(barrel);
        });
        gun.Enabled = false;

        var twin = original.Copy(new(1, 2, 3)).Get<Gun>()!;

        var twinBarrel = twin.Transform[0].Object;
        Assert.Equal(("gun", "Weapon", 3, false, new Vector3(1, 2, 3)), (twin.Name, twin.Object.Tag, twin.Object.Layer, twin.Enabled, twin.Transform.Position));
        Assert.False(twinBarrel.Active);
        Assert.Same(twinBarrel, twin.Barrel);
        Assert.Same(outside, twin.Outside);
        Assert.Equal(7, twin.Rounds);
        Assert.Equal([twinBarrel, outside, null], twin.Parts);
        // Looking up by the new barrel works only if the dictionary is filled anew with the twin's
        // keys, not just taken over with the old hashes. The set in Seen needs the same.
        Assert.Equal("barrel", twin.ByPart[twinBarrel]);
        Assert.Same(twin.Ring, twin.Ring.Next);
        Assert.NotSame(gun.Ring, twin.Ring);
        Assert.Equal(twinBarrel.Transform, twin.Sizes[0]);
        Assert.Equal((twinBarrel, 5), twin.Pair);
        Assert.Equal((twinBarrel, null), (twin.Grid[0, 1], twin.Grid[1, 1]));
        Assert.Contains(twinBarrel, twin.Seen);
        // The world is not part of the tree, so the twin refers to the same one.
        Assert.Same(world, twin.Game);
        // Emptying the twin's list must leave the three entries of the original, which proves that
        // the list itself is not shared.
        twin.Parts.Clear();
        Assert.Equal(3, gun.Parts.Count);
    }

    [Theory]
    [InlineData(true, 1)]
    [InlineData(false, 0)]
    public void Subscriptions_of_a_template_are_bound_to_the_twin_and_those_of_a_live_object_stay_with_it(bool ofTemplate, int heard)
    {
        using var world = Play.World();
        using var _ = world.Enter();
        var original = ofTemplate ? SceneObject.BuildTemplate(Make) : SceneObject.Build(Make);
        var twin = original.Copy().Get<Button>()!;
        twin.Press();

        // From a template the one press counts 1 and adds the captured step of 2 to the twin's own
        // lamp. From a live object the twin has no subscribers, so both stay 0.
        Assert.Equal((heard, heard * 2), (twin.Presses, twin.Object.Get<Lamp>()!.Brightness));
        Assert.Equal((0, 0), (original.Get<Button>()!.Presses, original.Get<Lamp>()!.Brightness));

        static SceneObject Make()
        {
            var made = new SceneObject("button");
            var (button, lamp, step) = (made.Add<Button>(), made.Add<Lamp>(), 2);
            button.Pressed += button.Count;
            Action brighten = () => lamp.Brightness += step;
            // Reaches the lamp only through a second delegate, so the copy must follow captured
            // variables through more than one level.
            button.Pressed += () => brighten();
            return made;
        }
    }

    [Fact]
    public void Nothing_in_a_template_runs_and_later_copies_carry_its_changes()
    {
        using var world = Play.World();
        using var _ = world.Enter();
        var template = SceneObject.BuildTemplate(() =>
        {
            var made = new SceneObject("t");
            made.Add<Diary>();
            return made;
        });
        world.Step(0.02f);
        Assert.Equal("", Diary.Read());

        // Taken before the template changes, so it keeps its Diary and gets no Lamp, while the
        // later copy has it the other way round.
        var early = template.Copy();
        template.Add<Lamp>().Brightness = 4;
        template.Get<Diary>()!.DestroyNow();
        // These two entries come from the early copy; destroying the template's own Diary wrote
        // nothing.
        Assert.Equal("t.create t.enable", Diary.Read());
        var late = template.Copy();
        Assert.Equal("", Diary.Read());
        Assert.True(early.Get<Lamp>() == null && early.Get<Diary>() != null);
        Assert.True(late.Get<Lamp>()!.Brightness == 4 && late.Get<Diary>() == null);
        Assert.Equal(early, world.Scenes.Find("t"));
    }

    abstract class Armed : Component
    {
        /// <summary>
        /// Private and declared in a base class, so it is copied only if the fields of base classes
        /// are gone through as well.
        /// </summary>
        int rounds;
        public int Rounds => rounds;
        public void SetRounds(int value) => rounds = value;
    }

    sealed class Link
    {
        public Link? Next;
    }

    sealed class Gun : Armed
    {
        public readonly Link Ring = new();
        public readonly Dictionary<SceneObject, string> ByPart = [];
        public readonly World Game = World.Current;
        public SceneObject? Barrel, Outside;
        public List<SceneObject?> Parts = [];
        public Transform[] Sizes = [];
        public (SceneObject, int)? Pair;
        public readonly SceneObject?[,] Grid = new SceneObject?[2, 2];
        public readonly HashSet<SceneObject> Seen = [];
    }

    sealed class Button : Component
    {
        public int Presses;
        public event Action? Pressed;
        public void Press() => Pressed?.Invoke();
        public void Count() => Presses++;
    }

    sealed class Lamp : Component
    {
        public int Brightness;
    }
}
