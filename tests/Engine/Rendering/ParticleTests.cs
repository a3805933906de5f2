using Ferrowind.Engine.Physics;
using Ferrowind.Engine.Rendering;

namespace Ferrowind.Tests;

public sealed class ParticleTests
{
    sealed class Marker : Component
    {
        public readonly List<ParticleContact> Touched = [];

        protected override void OnParticleContact(ParticleContact[] contacts) => Touched.AddRange(contacts);
    }

    static readonly ParticleLook drops = new() { Burst = 5, Rate = 10, Loops = true, Life = new(1, 1), Lift = -20 };

    [Fact]
    public void A_system_throws_by_its_rate_until_it_is_stopped()
    {
        ParticleSystem? system = null;
        using var world = Play.Scene(scene => system = scene.Add("Smoke").Add<ParticleSystem>(p => p.Look = drops));
        Assert.Equal(5, system!.Particles.Length);
        world.Run(0.55f);
        Assert.Equal(10, system.Particles.Length);
        system.Rate = 0;
        world.Run(0.2f);
        Assert.Equal(10, system.Particles.Length);
        system.Rate = 10;
        system.Stop();
        world.Run(1.2f);
        Assert.Equal(0, system.Particles.Length);
    }

    [Theory]
    [InlineData(0.1f, 8)]
    [InlineData(0.27f, 4)]
    [InlineData(0.5f, 2)]
    [InlineData(0.8f, 1)]
    public void The_wider_particles_look_the_fewer_are_drawn_and_they_cover_as_much(float width, int drawn)
    {
        const float Opacity = 0.3f;
        float[] opacities = [.. Enumerable.Range(0, 8).Select(number => ParticleShape.Merged(Opacity, number, width))];
        Assert.Equal(drawn, opacities.Count(opacity => opacity > 0));
        Assert.Equal(MathF.Pow(1 - Opacity, 8), opacities.Aggregate(1f, (clear, opacity) => clear * (1 - opacity)), 1e-4f);
    }

    [Theory]
    [InlineData(1, 2, 2, 1)]
    [InlineData(1, 0.25f, 0.25f, 0.5f)]
    [InlineData(1, -1, 0, 0)]
    [InlineData(-0.5f, -1, 0, 0)]
    public void A_cloud_thins_out_towards_the_ground_and_ends_there(float middle, float corner, float height, float opacity)
    {
        var drawn = new QuadCorner(new(1, corner, 0), default, uint.MaxValue);
        new Footing(new(Vector3.UnitY, 0), new(0, middle, 0), half: 1).Fit(ref drawn);
        Assert.Equal(height, drawn.Position.Y, 1e-3f);
        Assert.Equal(opacity * 255, drawn.Colour >> 24, 1f);
    }

    [Fact]
    public void Particles_that_touch_something_tell_where()
    {
        Marker? marker = null;
        using var world = Play.Scene(scene =>
        {
            var ground = scene.Add("Ground");
            ground.Add<BoxCollider>(box => (box.Centre, box.Size) = (new(0, -1, 0), new(50, 2, 50)));
            var wound = scene.Add("Wound");
            wound.Transform.Position = new(0, 2, 0);
            wound.Add<ParticleSystem>(p => (p.Look, p.ContactMask) = (drops with { Loops = false }, 1 << ground.Layer));
            marker = wound.Add<Marker>();
        });
        world.Run(1);
        Assert.Equal(5, marker!.Touched.Count);
        Assert.All(marker.Touched, contact =>
        {
            Assert.Equal("Ground", contact.Object.Name);
            Assert.Equal(0, contact.Point.Y, 0.01f);
            Assert.Equal(1, contact.Normal.Y, 0.01f);
        });
    }
}
