using Ferrowind.Engine.Rendering;

namespace Ferrowind.Tests;

public sealed class MaterialTests
{
    [Fact]
    public void A_renderer_gets_a_material_of_its_own_and_its_copy_another()
    {
        var shared = new Material { Colour = Colour.White };
        using var world = Play.Scene(_ => { });
        world.Ask(() =>
        {
            var first = new SceneObject("first").Add<MeshRenderer>(r => r.SharedMaterials = [shared]);
            var second = first.Object.Copy().Get<MeshRenderer>()!;
            shared.Colour = new(0, 1, 0);
            Assert.Equal(shared.Colour, second.SharedMaterials[0].Colour);

            first.Material.Colour = new(1, 0, 0);
            Assert.Equal(new Colour(0, 1, 0), shared.Colour);
            Assert.Same(first.Material, first.SharedMaterials[0]);
            Assert.Same(shared, second.SharedMaterials[0]);

            var third = first.Object.Copy().Get<MeshRenderer>()!;
            third.Material.Colour = new(0, 0, 1);
            Assert.Equal(new Colour(1, 0, 0), first.Material.Colour);
            return 0;
        });
    }

    [Fact]
    public void A_material_keeps_every_value_and_tells_what_it_was_made_with()
    {
        var material = new Material("_Outline");
        material.Set("_Outline", 0.5f);
        material.Set("_Whatever", 3f);
        material.Set("_Color", new Colour(1, 0, 0));
        var copy = material.Copy();
        material.Set("_Whatever", 4f);
        Assert.Equal((0.5f, 3f, new Colour(1, 0, 0)), (copy.GetFloat("_Outline"), copy.GetFloat("_Whatever"), copy.Colour));
        Assert.Equal((true, true, false), (copy.Has("_Outline"), copy.Has("_Color"), copy.Has("_Whatever")));
    }
}
