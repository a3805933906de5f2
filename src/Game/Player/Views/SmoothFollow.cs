namespace Ferrowind;

/// Trails behind its target, a little late in turning and rising; whatever hangs on it looks round afterwards.
[RunsFirst]
public sealed class SmoothFollow : Component
{
    public Transform? target;
    public float distance = 10, height = 5, rotationDamping = 0.8f, heightDamping = 0.5f;

    protected override void OnLateFrame()
    {
        if (target == null) return;
        float yaw = Turn(Transform.Angles.Y, target.Angles.Y, rotationDamping * Time.Delta);
        float y = FastImplementations.Lerp(Transform.Position.Y, target.Position.Y + height, heightDamping * Time.Delta);
        var behind = target.Position - Vector3.Transform(Vector3.UnitZ, Orientation.FromAngles(new(0, yaw, 0))) * distance;
        Transform.Position = behind with { Y = y };
        Transform.LookAt(target.Position);
    }

    static float Turn(float from, float to, float share) => from + Utility.ShortestTurn(from, to) * Math.Clamp(share, 0, 1);
}
