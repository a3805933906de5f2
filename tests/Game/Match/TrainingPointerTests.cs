namespace Ferrowind.Tests;

public sealed class TrainingPointerTests
{
    [Fact]
    public void A_hand_that_hides_while_it_fades_comes_back_and_swipes_no_more()
    {
        using var world = Engine.World.Create(new() { Setup = static _ => { } });
        var hand = world.Ask(() =>
        {
            var place = SceneObject.Element("Place", null);
            return place.Add<TutorialHandAnimation>(swipe =>
            {
                (swipe.image, swipe.thumbImage) = (Picture("Hand"), Picture("Thumb"));
                (swipe.startingPosition, swipe.destinationPosition) = (new(-5, 0, 0), new(5, 0, 0));
            });

            Image Picture(string name) => SceneObject.Element(name, place.Transform).Add<Image>();
        });
        world.Run(hand.animationSpeed / 2);
        Assert.Equal(0, X(), 0.5f);
        world.Run(hand.animationSpeed / 2 + 0.1f);
        world.Ask(() => hand.Enabled = false);
        world.Run(1);
        Assert.Equal(-5, X(), 0.01f);

        float X() => world.Ask(() => hand.image.Transform.LocalPosition.X);
    }
}
