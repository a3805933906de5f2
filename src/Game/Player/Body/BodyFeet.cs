namespace Ferrowind;

/// Puts each foot of a body on the ground below it, so that nobody floats over stairs or sinks into a slope.
public sealed class BodyFeet : Component
{
    const float StepHeight = 0.8f, Flat = 0.02f, Speed = 14;

    static readonly int jumpId = Animator.Id("jump"), climbId = Animator.Id("climbladder");

    public Animator animator = null!;
    public Transform hips = null!;

    /// Hip, knee and foot.
    public Transform[] leftLeg = [], rightLeg = [];

    int mask;
    float left, right;

    protected override void OnStart() => mask = LayerHolder.RayMask("standUp");

    protected override void OnLateFrame()
    {
        if (!animator.IsPosed) return;
        float share = MathF.Min(1, Time.Delta * Speed);
        bool stands = !animator.GetBool(jumpId) && !animator.GetBool(climbId);
        left += ((stands ? Ground(leftLeg[2]) : 0) - left) * share;
        right += ((stands ? Ground(rightLeg[2]) : 0) - right) * share;
        if (MathF.Abs(left) < Flat && MathF.Abs(right) < Flat) return;

        Vector3 leftPlace = Lifted(leftLeg[2], left), rightPlace = Lifted(rightLeg[2], right);
        hips.Position += Vector3.UnitY * MathF.Min(0, MathF.Min(left, right));
        Limb.Reach(leftLeg, leftPlace, leftLeg[2].Rotation);
        Limb.Reach(rightLeg, rightPlace, rightLeg[2].Rotation);
    }

    /// How high it lies below a foot, as against the place where the player stands.
    float Ground(Transform foot)
    {
        var from = foot.Position with { Y = Transform.Position.Y + StepHeight };
        bool isThere = Physics.CastRay(from, -Vector3.UnitY, 2 * StepHeight, mask, out var ground) && ground.Distance > Flat; // else the foot is in a wall
        return isThere ? StepHeight - ground.Distance : 0;
    }

    static Vector3 Lifted(Transform foot, float by) => foot.Position + Vector3.UnitY * by;
}
