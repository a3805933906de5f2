namespace Ferrowind.Engine.Assets;

/// How a clip moves one object. Each list is empty (the clip leaves it alone), one value for the whole clip, or one for each frame.
internal sealed record ClipTrack(string Target, Vector3[] Positions, Quaternion[] Rotations, Vector3[] Scales)
{
    /// Writes what the clip moves into the pose; the blend leads from the frame to the next one.
    public void Read(int frame, float blend, ref Pose pose)
    {
        if (Positions.Length > 1) pose.Position = Vector3.Lerp(Positions[frame], Positions[frame + 1], blend);
        else if (Positions.Length == 1) pose.Position = Positions[0];
        if (Rotations.Length > 1) pose.Rotation = Quaternion.Lerp(Rotations[frame], Rotations[frame + 1], blend);
        else if (Rotations.Length == 1) pose.Rotation = Rotations[0];
        if (Scales.Length > 1) pose.Scale = Vector3.Lerp(Scales[frame], Scales[frame + 1], blend);
        else if (Scales.Length == 1) pose.Scale = Scales[0];
    }
}
