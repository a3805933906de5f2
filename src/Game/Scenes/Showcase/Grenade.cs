namespace Ferrowind;

/// Bounces for a while, then throws everything near it about.
sealed class Grenade : Component
{
    const float Fuse = 2, Power = 400, Radius = 14, Lift = 4, FlashSeconds = 0.15f;

    public static void Throw(Vector3 from, Vector3 velocity)
    {
        var grenade = new SceneObject("Grenade");
        grenade.Transform.Position = from;
        SceneObject.Build(() =>
        {
            grenade.Add<SphereCollider>(ball => ball.Radius = 0.2f);
            grenade.Add<RigidBody>(body => (body.Mass, body.Velocity, body.AngularVelocity) = (0.4f, velocity, new(8, 3, 0)));
            return grenade.Add<Grenade>();
        });
    }

    protected override void OnStart() => this.InvokeActionCancelOnDestroy(Explode, Fuse);

    void Explode()
    {
        var place = Transform.Position;
        var near = new List<Collider>();
        Physics.Overlap(place, Radius, ~0, near);
        foreach (var thing in near.Select(c => c.Object).Distinct())
        {
            if (thing.GetAbove<Crate>() is { } crate && Vector3.Distance(crate.Transform.Position, place) < Radius / 2) crate.Break();
            thing.Get<RigidBody>()?.Blast(Power, place, Radius, Lift);
        }
        var blast = new SceneObject("Blast");
        blast.Transform.Position = place;
        blast.Add<ParticleSystem>(p => p.Look = ParticleLook.Blast);
        var light = blast.Add<Light>(l => (l.Colour, l.Intensity, l.Range) = (new(1, 0.7f, 0.35f), 4, 26));
        light.InvokeActionCancelOnDestroy(() => light.Enabled = false, FlashSeconds);
        var smoke = new SceneObject("Smoke", blast.Transform);
        smoke.Add<ParticleSystem>(p => p.Look = ParticleLook.Smoke);
        blast.Destroy(5);
        Audio.Play("explosion", blast.Transform);
        Object.Destroy();
    }
}
