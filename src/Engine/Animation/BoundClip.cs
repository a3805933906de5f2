using Ferrowind.Engine.Assets;

namespace Ferrowind.Engine.Animation;

/// A clip and the objects of one body that it moves.
internal sealed class BoundClip
{
    /// A clip that carries its figure along moves the object of this name; the game moves the figure instead.
    const string Carrier = "root";

    readonly Clip clip;
    readonly (Bone Bone, ClipTrack Track)[] parts;
    readonly Vector3[] path = [];

    public BoundClip(Clip clip, Rig rig, IReadOnlyList<string> mask)
    {
        this.clip = clip;
        var found = new List<(Bone, ClipTrack)>();
        foreach (var track in clip.Tracks)
        {
            if (rig.Find(track.Target) is not { } bone || !IsWithin(mask, bone.Transform)) continue;
            var moved = track;
            if (track.Target == Carrier && track.Positions.Length > 1)
            {
                path = track.Positions;
                moved = track with { Positions = [] };
            }
            bone.Expect(moved);
            found.Add((bone, moved));
        }
        parts = [.. found];
    }

    /// Times count whole runs of the clip.
    public double PartAt(double time) => clip.Loops ? time - Math.Floor(time) : Math.Clamp(time, 0, 1);

    public void Mix(double time, float share)
    {
        var (frame, blend) = clip.FrameAt((float)PartAt(time));
        foreach (var (bone, track) in parts) bone.Mix(track, frame, blend, share);
    }

    /// How far the clip carries its figure from one time to another.
    public Vector3 Travel(double from, double to)
    {
        if (path.Length == 0) return Vector3.Zero;
        float runs = clip.Loops ? (float)(Math.Floor(to) - Math.Floor(from)) : 0;
        return PlaceAt(to) - PlaceAt(from) + (path[^1] - path[0]) * runs;
    }

    Vector3 PlaceAt(double time)
    {
        var (frame, blend) = clip.FrameAt((float)PartAt(time));
        return Vector3.Lerp(path[frame], path[frame + 1], blend);
    }

    static bool IsWithin(IReadOnlyList<string> names, Transform transform)
    {
        for (var t = transform; t is not null; t = t.Parent)
        {
            if (names.Contains(t.Name)) return true;
        }
        return names.Count == 0;
    }
}
