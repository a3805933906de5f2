using Ferrowind.Engine.Interface;

namespace Ferrowind.Tests;

public sealed class ObjectTweenTests : IDisposable
{
    readonly World world = Play.Scene(scene => scene.Add("door"));
    readonly IDisposable stay;
    readonly SceneObject door;

    public ObjectTweenTests()
    {
        stay = world.Enter();
        door = world.Scenes.Find("door")!;
    }

    public void Dispose()
    {
        stay.Dispose();
        world.Dispose();
    }

    [Fact]
    public void The_start_is_read_when_the_tween_begins_and_the_end_is_exact()
    {
        var end = new Vector3(0.1f, 0.2f, 0.3f);
        world.Tweens.MoveLocal(door.Transform, end, 0.2f).Delay(0.1f);
        door.Transform.LocalPosition = new(10, 0, 0);
        world.Step(0.1f);
        Assert.Equal(new(10, 0, 0), door.Transform.LocalPosition);
        world.Run(0.3f);
        Assert.Equal(end, door.Transform.LocalPosition);
    }

    [Fact]
    public void A_turn_takes_the_shorter_way_and_about_an_axis_any_way()
    {
        door.Transform.LocalAngles = new(0, 350, 0);
        world.Tweens.TurnLocal(door.Transform, new(0, 30, 0), 0.2f);
        world.Step(0.1f);
        Assert.Equal(10, door.Transform.LocalAngles.Y, 0.01f);
        world.Step(0.1f);

        world.Tweens.TurnAbout(door.Transform, Vector3.UnitY, -270, 0.2f);
        world.Step(0.1f);
        Assert.Equal(30 - 135 + 360, door.Transform.LocalAngles.Y, 0.01f);
        world.Step(0.1f);
        Assert.Equal(120, door.Transform.LocalAngles.Y, 0.01f);
    }

    [Fact]
    public void A_hidden_object_is_moved_and_a_destroyed_one_ends_its_tweens_silently()
    {
        bool ended = false;
        door.Active = false;
        var shows = world.Tweens.MoveLocalX(door.Transform, 2, 0.2f).OnStart(() => door.Active = true).OnEnd(() => ended = true);
        world.Step(0.1f);
        Assert.Equal(1, door.Transform.LocalPosition.X, 0.001f);
        Assert.True(door.ActiveInHierarchy);
        door.DestroyNow();
        world.Run(0.5f);
        Assert.False(ended || shows.IsRunning);
    }

    [Fact]
    public void Elements_fade_slide_and_fill()
    {
        var image = SceneObject.Element("panel", null).Add<Image>();
        var place = (RectTransform)image.Transform;
        var group = image.Object.Add<CanvasGroup>();
        world.Tweens.Anchored(place, new(10, 20), 0.2f);
        world.Tweens.Colour(image, Colour.Black.WithAlpha(0.5f), 0.2f);
        world.Tweens.Fill(image, 0, 0.2f);
        world.Tweens.Alpha(group, 0, 0.2f);
        world.Step(0.1f);
        Assert.Equal((new(5, 10), 0.5f, 0.5f), (place.Anchored, MathF.Round(image.FillAmount, 3), MathF.Round(group.Alpha, 3)));
        world.Step(0.1f);
        world.Tweens.Alpha(image, 0, 0);
        world.Step(0.1f);
        Assert.Equal((new(10, 20), Colour.Clear, 0, 0), (place.Anchored, image.Colour, image.FillAmount, group.Alpha));
    }

    [Fact]
    public void All_tweens_of_an_object_can_be_cancelled()
    {
        var tween = world.Tweens.Scale(door.Transform, new(2), 0.2f);
        var other = world.Tweens.Value(null, 0, 1, 1, _ => { });
        world.Tweens.CancelAll(door);
        world.Run(0.5f);
        Assert.Equal(Vector3.One, door.Transform.LocalScale);
        Assert.True(!tween.IsRunning && other.IsRunning);
    }
}
