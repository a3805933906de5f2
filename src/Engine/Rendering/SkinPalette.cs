namespace Ferrowind.Engine.Rendering;

/// The matrices that move a skinned mesh: one for each different pair of bone and bind pose, however often the mesh lists it.
internal sealed class SkinPalette
{
    /// Every graphics card takes so many.
    public const int Most = 64;
    const float SamePose = 1e-4f;

    readonly List<Transform?> bones = [];
    readonly List<Matrix4x4> bindPoses = [];
    long posedIn = -1;

    /// The palette's entry for each bone as the mesh lists them.
    public int[] Entries { get; }
    public int Count => bones.Count;

    /// Three rows of each matrix, as the shader reads them.
    public Vector4[] Rows { get; }

    public SkinPalette(Transform?[] listed, Matrix4x4[] poses)
    {
        Entries = new int[listed.Length];
        for (int i = 0; i < listed.Length; i++) Entries[i] = EntryOf(listed[i], i < poses.Length ? poses[i] : Matrix4x4.Identity);
        Rows = new Vector4[Math.Min(Count, Most) * 3];
    }

    /// Reads the bones once in a frame.
    public void Pose(long frame)
    {
        if (frame == posedIn) return;
        posedIn = frame;
        for (int i = 0; i < Rows.Length / 3; i++)
        {
            if (bones[i] is not { IsDestroyed: false } bone) continue;
            var m = bindPoses[i] * bone.WorldMatrix;
            Rows[i * 3] = new(m.M11, m.M21, m.M31, m.M41);
            Rows[i * 3 + 1] = new(m.M12, m.M22, m.M32, m.M42);
            Rows[i * 3 + 2] = new(m.M13, m.M23, m.M33, m.M43);
        }
    }

    /// The box around all bones.
    public Bounds Reach()
    {
        var box = Bounds.Empty;
        foreach (var bone in bones)
            if (bone is { IsDestroyed: false }) box = box.With(bone.Position);
        return box;
    }

    int EntryOf(Transform? bone, in Matrix4x4 pose)
    {
        for (int i = 0; i < bones.Count; i++)
            if (ReferenceEquals(bones[i], bone) && IsSame(bindPoses[i], pose)) return i;
        bones.Add(bone);
        bindPoses.Add(pose);
        return bones.Count - 1;
    }

    static bool IsSame(in Matrix4x4 a, in Matrix4x4 b)
    {
        for (int row = 0; row < 4; row++)
            for (int column = 0; column < 4; column++)
                if (MathF.Abs(a[row, column] - b[row, column]) > SamePose) return false;
        return true;
    }
}
