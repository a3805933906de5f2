namespace Ferrowind;

/// Brings the camera behind a player forward, so that no wall comes between the two. Where it comes too near, he isn't drawn.
public sealed class ClearView : Component
{
    const float Gap = 0.2f, Flattest = 0.15f, ReturnSpeed = 5, Beside = 0.7f, Above = 0.25f, Closest = 1.8f;

    /// Whom to keep in sight; his own player while there is nobody else.
    public Transform? watched;
    public Transform pivot = null!;
    public Camera view = null!;

    int mask;
    float sideways = 1, back = 1;
    [NotCopied] Transform? hiddenOne;
    [NotCopied] Renderer[] hidden = [];

    protected override void OnStart() => mask = LayerHolder.RayMask("visibility");

    protected override void OnLateFrame()
    {
        if (!view.Enabled)
        {
            Hide(null);
            return;
        }
        var rig = Transform.Parent!;
        var eyes = watched.Live() ?? pivot;
        var from = eyes.Position;
        // Past his shoulder: close behind him his head would be all there is to see.
        var side = rig.Right * Beside + Vector3.UnitY * Above;
        from += side * (sideways = Ease(sideways, OpenShare(from, side)));
        var way = rig.Position - from;
        Transform.Position = from + way * (back = Ease(back, OpenShare(from, way)));
        Hide(Vector3.Distance(Transform.Position, eyes.Position) < Closest ? eyes : null);
    }

    /// The player with these eyes, and shows the last one again.
    void Hide(Transform? tooNear)
    {
        if (tooNear == hiddenOne) return;
        foreach (var part in hidden)
            if (part != null) part.Enabled = true;
        hidden = tooNear == null ? [] : [.. tooNear.Object.Root.GetAllBelow<Renderer>().Where(part => part.Enabled)];
        foreach (var part in hidden) part.Enabled = false;
        hiddenOne = tooNear;
    }

    /// At once out of a wall, gently back.
    float Ease(float share, float open) => open < share ? open : FastImplementations.Lerp(share, open, MathF.Min(1, Time.Delta * ReturnSpeed));

    /// The part of the way that keeps a gap to the wall, also to one that the way only grazes.
    float OpenShare(Vector3 from, Vector3 way)
    {
        float length = way.Length();
        if (!Physics.CastRay(from, way, length + Gap / Flattest, mask, out var wall)) return 1;
        float steepness = MathF.Max(Flattest, MathF.Abs(Vector3.Dot(wall.Normal, way)) / length);
        return Math.Clamp((wall.Distance - Gap / steepness) / length, 0, 1);
    }
}
