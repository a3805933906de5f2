namespace Ferrowind.Tests;

public sealed class LifecycleTests
{
    [Fact]
    public void A_component_lives_through_its_callbacks_in_order()
    {
        using var world = Play.Scene(scene => scene.Add("a").Add<Diary>());
        Assert.Equal("a.create a.enable a.start a.frame a.late", world.Ask(Diary.Read));

        world.Step(0.02f);
        Assert.Equal("a.physics a.frame a.late", world.Ask(Diary.Read));

        world.Ask(() => world.Scenes.Find("a"))!.Destroy();
        world.Step(0);
        Assert.Equal("a.frame a.late a.disable a.destroy", world.Ask(Diary.Read));
    }
}
