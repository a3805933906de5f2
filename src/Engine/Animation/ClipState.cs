using Ferrowind.Engine.Assets;

namespace Ferrowind.Engine.Animation;

/// A clip of one player: its speed, and how far it has come.
public sealed class ClipState
{
    readonly Transform top;
    (Transform Target, ClipTrack Track)[]? parts;

    internal ClipState(Clip clip, Transform top) => (Clip, this.top) = (clip, top);

    /// Seconds at speed 1.
    public float Length => Clip.Length;

    /// Stays until it is changed.
    public float Speed { get; set; } = 1;

    /// 0 is the beginning, 1 the end.
    public float NormalizedTime { get; set; }

    internal Clip Clip { get; }

    internal bool IsOver => !Clip.Loops && NormalizedTime * Length >= Length - Clock.Tolerance;

    internal void Advance(float seconds, List<ClipEvent> calls)
    {
        float before = NormalizedTime, now = before + seconds * Speed / Length;
        ClipCalls.Collect(Clip, before, now, calls);
        NormalizedTime = Clip.Loops ? now - MathF.Floor(now) : now;
        if (IsOver) NormalizedTime = 1;
    }

    /// Objects stay as they are in all that the clip doesn't move.
    internal void Show()
    {
        var (frame, blend) = Clip.FrameAt(Math.Clamp(NormalizedTime, 0, 1));
        foreach (var (target, track) in parts ??= FindParts())
        {
            var pose = new Pose();
            track.Read(frame, blend, ref pose);
            if (track.Positions.Length > 0) target.LocalPosition = pose.Position;
            if (track.Rotations.Length > 0) target.LocalRotation = pose.Rotation;
            if (track.Scales.Length > 0) target.LocalScale = pose.Scale;
        }
    }

    (Transform, ClipTrack)[] FindParts()
    {
        var found = new List<(Transform, ClipTrack)>();
        foreach (var track in Clip.Tracks)
        {
            if (Rig.Below(top, track.Target) is { } target) found.Add((target, track));
        }
        return [.. found];
    }
}
