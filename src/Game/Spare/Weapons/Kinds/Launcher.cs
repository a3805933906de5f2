namespace Ferrowind;

public abstract partial class Launcher
{
    /// The place stays there, in the weapon's own axes.
    protected void FireFrom(Vector3 position, Quaternion rotation)
    {
        if (projectilePos != null) (projectilePos.Position, projectilePos.Rotation) = (position, rotation);
        fire();
    }
}
