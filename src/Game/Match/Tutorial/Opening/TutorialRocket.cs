/*
 * Register stores a recipe that builds the rocket under the Template name, and has to run before
 * anyone loads that name. Each enabling starts a fall from rest, and the first contact puts a
 * blast in the rocket's place and returns the rocket to the pool.
 */
namespace Ferrowind;

/// A rocket that falls, and blows up on whatever it meets.
public sealed class TutorialRocket : Component
{
    public const string Template = "training/rocket";
    const float Push = 100, Mass = 3;

    public SceneObject explosion = null!;
    public RigidBody body = null!;

    public static void Register(AssetStore assets) => assets.Register(Template, () =>
    {
        var falling = new SceneObject("TutorialRocket") { Layer = World.Current.Layers.Number("Projectiles") };
        var look = assets.Model(GunPrefabManager.Models + "rocket")?.Copy(parent: falling.Transform);
        if (look != null) (look.Transform.LocalAngles, look.Transform.LocalScale) = (new(90, 0, 0), new(2));
        falling.Add<SphereCollider>(ball => ball.Radius = 0.2f);
        falling.Add<ParticleSystem>(p => p.Look = ParticleLook.ShellSmoke with { Rate = 40, Loops = true, Size = new(0.4f, 0.8f), Life = new(0.5f, 1.1f) });
        // Swept, because a small fast ball could otherwise pass through thin things between two
        // physics steps.
        var body = falling.Add<RigidBody>(b => (b.Mass, b.Swept) = (Mass, true));
        falling.Add<TutorialRocket>(rocket => (rocket.explosion, rocket.body) = (assets.Load<SceneObject>(Explosives.Barrel)!, body));
        return falling;
    });

    protected override void OnEnable()
    {
        // A rocket from the pool may still carry the speed of its last fall, to which the push
        // would add.
        body.AngularVelocity = body.Velocity = Vector3.Zero;
        // An impulse of 100 on a mass of 3 gives about 33 units per second downwards at once.
        body.Push(-Vector3.UnitY * Push, ForceKind.Impulse);
    }

    protected override void OnContact(Contact contact)
    {
        // Further contacts may follow the one that has already sent the rocket back; they must not
        // cause a second blast.
        if (!Object.ActiveInHierarchy) return;
        var pool = Pools[Constants.BulletPoolName];
        var blast = pool.Spawn(explosion, Transform.Position, Quaternion.Identity).Get<explosionForce>()!;
        (blast.owner, blast.damage) = (null, 0); // a used one still knows whose it was
        pool.Despawn(Object);
    }
}
