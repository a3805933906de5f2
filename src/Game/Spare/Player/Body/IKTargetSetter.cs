namespace Ferrowind;

/// Tells the aim solver beside it what to turn, and towards what.
public sealed class IKTargetSetter : Component
{
    /// What the solver gets back when nobody else needs it.
    public Transform? aimTransform, aimTarget;
    public bool isAutomaticSettingAllowed = true;

    public AimSolver? aimIk
    {
        get => field ??= Object.Get<AimSolver>();
        set;
    }

    protected override void OnEnable()
    {
        if (isAutomaticSettingAllowed) SetAimIKParameters();
    }

    public void SetAimIKParameters()
    {
        SetAimTransform(aimTransform);
        SetAimTarget(aimTarget);
    }

    public void SetAimTransform(Transform? target)
    {
        if (aimIk is not { } solver || solver.Aimed == target) return;
        solver.Aimed = target;
        solver.Solve();
    }

    public void SetAimTarget(Transform? target)
    {
        if (aimIk is not { } solver || solver.Target == target) return;
        solver.Target = target;
        solver.Solve();
    }

    public void AssignAimAxis(Vector3 axis) => aimIk?.Axis = axis;
    public void SetAimAxis(Vector3 delta) => aimIk?.Axis += delta;
    public void SetPoleWeight(float weight) => aimIk?.PoleWeight = weight;
    public void AssignPoleAxis(Vector3 axis) => aimIk?.PoleAxis = axis;
    public Transform? GetCurrentAimTransform() => aimIk?.Aimed;
    public Transform? GetCurrentAImTarget() => aimIk?.Target;
}
