namespace Ferrowind;

/// A crate that goes off when it breaks.
public sealed class explosive : crate
{
    public SceneObject? explosion;

    protected override void Break()
    {
        Leave(spawnobject);
        explosion?.Copy(Transform.Position);
        Blast();
    }
}
