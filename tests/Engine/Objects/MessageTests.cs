/*
 * Tests Send, which finds methods by name and by the type of the argument. Two Targets, one above
 * the other, write down what reaches them, and the result of Send tells whether any method took
 * the message. The second test covers a receiver that throws.
 */
namespace Ferrowind.Tests;

public sealed class MessageTests
{
    [Fact]
    public void A_message_reaches_every_method_that_takes_its_argument()
    {
        using var world = Play.World();
        using var _ = world.Enter();
        // The upper object is hidden and the lower component switched off: neither keeps a message
        // away.
        var top = new SceneObject("top") { Active = false };
        var below = new SceneObject("below", top.Transform);
        var (upper, lower) = (top.Add<Target>(), below.Add<Target>(t => t.Enabled = false));

        Assert.True(below.Send("Hit", 5));
        // Going upwards, the message reaches the object itself and its parent too, so both hear
        // half 1.5.
        Assert.True(below.Send("Hit", 1.5f, upwards: true));
        // No Hit takes a string, and the one without parameters does not step in.
        Assert.False(below.Send("Hit", "hard"));
        Assert.False(below.Send("Miss", 5));
        Assert.Equal("whole 5, half 1.5", lower.Heard);
        Assert.Equal("half 1.5", upper.Heard);
        // The argument is null and declared as object, yet it fits the string parameter.
        Assert.True(below.Send<object?>("Call", null));
    }

    [Fact]
    public void An_error_in_a_message_is_logged_as_it_was_thrown()
    {
        using var world = Play.World(failOnError: false);
        using var _ = world.Enter();
        var errors = new List<Exception?>();
        world.Log.Written += entry => errors.Add(entry.Exception);
        // True although the method throws, because it was found and called.
        Assert.True(new SceneObject("o").Add<Target>().Object.Send("Fail", 1));
        // The exception arrives bare, not wrapped as reflection would do by default.
        Assert.IsType<FormatException>(Assert.Single(errors));
    }

    abstract class Hittable : Component
    {
        public string Heard = "";
        protected void Hear(string what) => Heard += (Heard == "" ? "" : ", ") + what;
        /// <summary>
        /// Private in the base class, and still found on a Target.
        /// </summary>
        void Hit(int damage) => Hear($"whole {damage}");
        /// <summary>
        /// A call to the override must not bring this one along, or its text would show up in
        /// Heard.
        /// </summary>
        protected virtual void Hit(float damage) => Hear("never: it is overridden");
    }

    sealed class Target : Hittable
    {
        protected override void Hit(float damage) => Hear($"half {damage}");
        void Fail(int how) => throw new FormatException();
        void Hit() => Hear("nothing");
        void Call(string? name) => Hear(name ?? "nobody");
    }
}
