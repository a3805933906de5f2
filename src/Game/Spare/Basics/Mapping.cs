namespace Ferrowind;

/// Faces its target as long as that lies ahead on the z axis.
public sealed class Mapping : MonobehaviorBase
{
    public Transform target = null!;

    protected override void OnLateFrame()
    {
        if (Transform.Position.Z < target.Position.Z) Transform.LookAt(target.Position);
    }
}
