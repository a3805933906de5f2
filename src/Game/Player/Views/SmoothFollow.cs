namespace Ferrowind;

/// Trails behind its target, a little late in turning and rising, and under the same roof; whatever hangs on it looks round afterwards.
[RunsFirst]
public sealed class SmoothFollow : Component
{
    const float Eyes = 3, BelowRoof = 0.4f;

    public Transform? target;
    public float distance = 10, height = 5, rotationDamping = 0.8f, heightDamping = 0.5f;

    int roofs;

    protected override void OnStart() => roofs = LayerHolder.RayMask("visibility");

    protected override void OnLateFrame()
    {
        if (target == null) return;
        float yaw = Turn(Transform.Angles.Y, target.Angles.Y, rotationDamping * Time.Delta);
        float y = FastImplementations.Lerp(Transform.Position.Y, target.Position.Y + height, heightDamping * Time.Delta);
        y = MathF.Min(y, target.Position.Y + Room(target.Position));
        var behind = target.Position - Vector3.Transform(Vector3.UnitZ, Orientation.FromAngles(new(0, yaw, 0))) * distance;
        Transform.Position = behind with { Y = y };
        Transform.LookAt(target.Position);
    }

    float Room(Vector3 place) =>
        Physics.CastRay(place + Vector3.UnitY * Eyes, Vector3.UnitY, height, roofs, out var roof) ? Eyes + roof.Distance - BelowRoof : float.MaxValue;

    static float Turn(float from, float to, float share) => from + Utility.ShortestTurn(from, to) * Math.Clamp(share, 0, 1);
}
