namespace Ferrowind;

/// Flies apart, and takes along whatever lies near.
public class crate : Breakable
{
    const float Lift = 3;

    /// The broken crate.
    public SceneObject? spawnobject;
    public float radius = 3, power = 100;

    [NotCopied] readonly List<Collider> near = [];

    protected override void Break()
    {
        Leave(spawnobject);
        Blast();
    }

    protected void Blast()
    {
        Physics.Overlap(Transform.Position, radius, ~0, near);
        foreach (var body in near.Select(collider => collider.Body).OfType<RigidBody>().Distinct()) body.Blast(power, Transform.Position, radius, Lift);
    }
}
