/*
 * Tests the vector, angle and rotation helpers at their edges, along with the angle limits of two
 * animation controllers.
 */
using static Ferrowind.FastImplementations;

namespace Ferrowind.Tests;

public sealed class FastImplementationsTests
{
    /// <summary>
    /// -30 gains one turn and 725 loses two, but 360 stays and does not become 0. Infinity comes
    /// back unchanged, without an endless loop.
    /// </summary>
    [Theory]
    [InlineData(-30, 330)]
    [InlineData(725, 5)]
    [InlineData(360, 360)]
    [InlineData(0, 0)]
    [InlineData(float.PositiveInfinity, float.PositiveInfinity)]
    public void Angles_come_into_one_turn(float angle, float expected) => Assert.Equal(expected, NormalizeAngle(angle), 0.001);

    [Fact]
    public void Short_vectors_have_no_direction()
    {
        Assert.Equal(Vector3.Zero, GetNormalize(new Vector3(1e-6f, 0, 0)));
        Assert.Equal(90, Angle(Vector3.UnitX, Vector3.Zero), 0.001);
        // The length 5 is cut to 2, so each part is multiplied by 0.4.
        Assert.Equal(new Vector3(1.2f, 1.6f, 0), ClampMagnitude(new(3, 4, 0), 2));
    }

    [Fact]
    public void A_spring_comes_to_rest_on_its_target()
    {
        Vector3 velocity = default, place = default, target = new(10, 0, 0);
        // With no time passed, nothing moves.
        Assert.Equal(place, SmoothDamp(place, target, ref velocity, 0.3f, 0, 1000));
        for (int i = 0; i < 300; i++)
        {
            place = SmoothDamp(place, target, ref velocity, 0.3f, 0.02f, float.PositiveInfinity);
            Assert.True(place.X <= target.X);
        }
        Assert.Equal(target.X, place.X, 0.001);
    }

    [Fact]
    public void A_spring_without_a_time_takes_that_of_the_frame()
    {
        using var world = Engine.World.Create(new() { Setup = _ => { } });
        world.Step(0.05f);
        Vector3 one = default, other = default;
        // 100000 stands for no time given: the result equals that of the frame's 0.05.
        var place = world.Ask(() => SmoothDamp(default, Vector3.UnitX, ref one, 0.3f, 100000, 1000));
        Assert.Equal(SmoothDamp(default, Vector3.UnitX, ref other, 0.3f, 0.05f, 1000), place);
    }

    [Fact]
    public void Angles_of_a_body_stay_within_reach()
    {
        // The sign is dropped and 80 is the ceiling.
        Assert.Equal([80, 80, 30, 30], new[] { 100f, -100, -30, 30 }.Select(PlayerAnimationController.NormalizeAngle0To90));
        // 350 is read as -10; 300 becomes -60, which is beyond 45 and so gives 0.
        Assert.Equal([-10, 0, 20], new[] { 350f, 300, 20 }.Select(angle => ThirdPersonAnimationController.ResetIfTooHigh(angle, 45)));
    }

    [Fact]
    public void Blends_of_rotations_pass_through_the_numbers_between()
    {
        // Midway between 350 and 10 lies 180, not 0: the blend does not take the short way.
        var half = QLerp(ToQ(350, 0, 0), ToQ(10, 0, 0), 0.5f);
        Assert.Equal(180, FromQ2(half).Y, 0.01);
        // Both stand for the same rotation, yet the comparison goes by their numbers.
        Assert.False(EqualsRotation(Quaternion.Identity, -Quaternion.Identity));
    }
}
