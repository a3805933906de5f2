namespace Ferrowind;

public sealed class smoothLookAt : Component
{
    public Transform? target;
    public float damping = 6;

    protected override void OnLateFrame()
    {
        if (target == null || target.Position == Transform.Position) return;
        var towards = Orientation.Towards(target.Position - Transform.Position, Vector3.UnitY);
        Transform.Rotation = Quaternion.Slerp(Transform.Rotation, towards, FastImplementations.Clamp01(damping * Time.Delta));
    }
}
