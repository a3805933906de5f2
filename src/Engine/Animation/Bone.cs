using Ferrowind.Engine.Assets;

namespace Ferrowind.Engine.Animation;

/// One object that clips move, while its pose is being worked out.
internal sealed class Bone(Transform transform)
{
    public readonly Transform Transform = transform;

    /// Where it stands when nothing moves it.
    public Pose Rest = new(transform.LocalPosition, transform.LocalRotation, transform.LocalScale);

    /// The pose of the layers so far.
    public Pose Pose = new(transform.LocalPosition, transform.LocalRotation, transform.LocalScale);

    /// The pose from which another controller takes over.
    Pose left;

    /// The mix of the clips of one layer, and how much they count together.
    public Pose Mixed;
    public float Share;

    bool isMoved, isTurned, isScaled;

    public void Expect(ClipTrack track)
    {
        isMoved |= track.Positions.Length > 0;
        isTurned |= track.Rotations.Length > 0;
        isScaled |= track.Scales.Length > 0;
    }

    public void Mix(ClipTrack track, int frame, float blend, float share)
    {
        var pose = Pose;
        track.Read(frame, blend, ref pose);
        Share += share;
        Mixed = Share == share ? pose : Pose.Mix(Mixed, pose, share / Share);
    }

    public void EndLayer(float weight)
    {
        float share = Math.Min(1, Share) * weight;
        if (share >= 1) Pose = Mixed;
        else if (share > 0) Pose = Pose.Mix(Pose, Mixed, share);
        Share = 0;
    }

    public void Leave() => left = Pose;
    public void ComeFromLeft(float share) => Pose = Pose.Mix(left, Pose, share);

    /// Only what some clip moves is written: the rest belongs to others.
    public void Write()
    {
        if (isMoved) Transform.LocalPosition = Pose.Position;
        if (isTurned) Transform.LocalRotation = Pose.Rotation;
        if (isScaled) Transform.LocalScale = Pose.Scale;
    }

    public void ToRest() => Transform.SetLocal(Rest.Position, Rest.Rotation, Rest.Scale);
}
