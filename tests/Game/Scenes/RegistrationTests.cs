using Ferrowind.Tests.Content;

namespace Ferrowind.Tests;

public sealed class RegistrationTests
{
    /// Counts who comes into its box.
    sealed class Gate : Component
    {
        public readonly List<string> Visitors = [];
        protected override void OnTriggerEnter(Collider other) => Visitors.Add(other.Object.Name);
    }

    [Fact]
    public void Keys_press_what_the_data_says()
    {
        using var world = Engine.World.Create(new() { Setup = GameContent.Register });
        Assert.Equal([Key.A, Key.D], world.Input.Keys("CnHorizontal"));
        Assert.Equal([Key.C, Key.LeftCtrl], world.Input.Keys("Crouch"));
        Assert.Equal([Key.Z], world.Input.Keys("autoRunOffButton"));
        Assert.Equal([Key.LeftAlt], world.Input.Keys("FreeCursor"));
    }

    [Fact]
    public void Only_the_player_opens_crates()
    {
        using var world = Engine.World.Create(new() { Setup = GameContent.Register });
        var crate = world.Ask(() =>
        {
            foreach (string name in new[] { "Player", "Body", "DeadBody" })
            {
                var visitor = new SceneObject(name) { Layer = world.Layers.Number(name) };
                visitor.Add<BoxCollider>();
                visitor.Add<RigidBody>();
            }
            var crate = new SceneObject("Crate") { Layer = world.Layers.Number("Crate") };
            crate.Add<BoxCollider>(box => box.IsTrigger = true);
            return crate.Add<Gate>();
        });
        world.Run(0.1f);
        Assert.Equal(["Player"], crate.Visitors);
        Assert.Equal(world.Layers.Mask("Default", "Occludee"), world.Ask(() => LayerHolder.RayMask("botSight")));
    }

    [Fact]
    public void Every_key_in_the_data_is_known()
    {
        var rows = Row.File("input")["inputs"].List.Concat(Row.File("input")["controls"].List);
        Assert.Equal(["Mouse X", "Mouse Y"], rows.SelectMany(row => row["keys"].Texts).Where(key => KeyNames.Parse(key) == Key.None).Distinct());
    }
}
