namespace Ferrowind;

/// Holds the eye outside of a player where nothing stands between the two: past his own shoulder, or round about whom he watches.
public sealed class ClearView : Component
{
    const float ThinnestBody = 0.3f;

    /// How far a body stands beside the line of sight, and before the eye, when it begins to fade and when it is thinnest.
    const float LeavesGoalFree = 0.55f, HidesGoal = 0.25f, FitsPicture = 2, FillsPicture = 1;

    /// Whom the dead one watches; himself while there is nobody else.
    public PlayerManager? watched;
    public PlayerManager player = null!;
    public Transform pivot = null!;
    public Camera view = null!;

    [NotCopied] readonly ShoulderView shoulder = new();
    [NotCopied] readonly Lookout lookout = new();
    [NotCopied] readonly BodyFade fade = new();

    int mask;

    protected override void OnStart() => mask = LayerHolder.RayMask("eyeOutside");

    protected override void OnDisable() => fade.Show(null, 1);

    protected override void OnLateFrame()
    {
        if (!view.Enabled)
        {
            fade.Show(null, 1);
            return;
        }
        if (player.IsAlive()) LookAhead(Transform.Parent!);
        else LookAt(watched.Live() ?? player, Transform.Parent!);
    }

    void LookAhead(Transform rig)
    {
        lookout.Forget();
        Transform.Position = shoulder.Place(rig, pivot.Position, mask, Time.Delta);
        Transform.LocalRotation = Quaternion.Identity;
        float aside = MathF.Abs(Vector3.Dot(Transform.Position - pivot.Position, rig.Right));
        float away = Vector3.Distance(Transform.Position, pivot.Position);
        fade.Show(player.Object, MathF.Min(Share(aside, HidesGoal, LeavesGoalFree), Share(away, FillsPicture, FitsPicture)));
    }

    void LookAt(PlayerManager seen, Transform rig)
    {
        Transform.Position = lookout.Place(seen, Transform.Position, rig.Position, mask, Time.Delta);
        Transform.LookAt(lookout.Goal);
        fade.Show(seen.Object, Share(Vector3.Distance(Transform.Position, lookout.Goal), FillsPicture, FitsPicture));
    }

    static float Share(float value, float least, float most) => Math.Clamp((value - least) / (most - least), ThinnestBody, 1);
}
