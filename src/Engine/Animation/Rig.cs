using Ferrowind.Engine.Assets;

namespace Ferrowind.Engine.Animation;

/// The objects below an animated one that its clips name.
internal sealed class Rig(Transform top)
{
    readonly Dictionary<string, Bone?> known = [];
    readonly List<Bone> bones = [];

    public Bone? Find(string name)
    {
        if (known.TryGetValue(name, out var bone)) return bone;
        if (Below(top, name) is { } transform) bones.Add(bone = new(transform));
        known[name] = bone;
        return bone;
    }

    /// The nearest way down, children in order. An empty name means the top itself.
    public static Transform? Below(Transform top, string name)
    {
        if (name.Length == 0) return top;
        for (int i = 0; i < top.Count; i++)
        {
            if (top[i].Name == name) return top[i];
            if (Below(top[i], name) is { } found) return found;
        }
        return null;
    }

    public void Begin()
    {
        foreach (var bone in bones) bone.Pose = bone.Rest;
    }

    public void EndLayer(float weight)
    {
        foreach (var bone in bones) bone.EndLayer(weight);
    }

    /// The present pose is where a change of controller begins.
    public void Leave()
    {
        foreach (var bone in bones) bone.Leave();
    }

    public void ComeFromLeft(float share)
    {
        foreach (var bone in bones) bone.ComeFromLeft(share);
    }

    public void Write()
    {
        foreach (var bone in bones) bone.Write();
    }

    public void ToRest()
    {
        foreach (var bone in bones) bone.ToRest();
    }

    /// Looks anew for what was missing or has been destroyed. False when nothing has changed.
    public bool Refresh()
    {
        bool hasChanged = bones.RemoveAll(static bone => bone.Transform.IsDestroyed) > 0;
        foreach (var (name, bone) in known)
        {
            if (bone == null ? Below(top, name) == null : !bone.Transform.IsDestroyed) continue;
            known.Remove(name);
            hasChanged = true;
        }
        return hasChanged;
    }

    /// The twin of an animated object may be copied in any pose, but rests like its original.
    public void RestLike(Rig original)
    {
        foreach (var (name, bone) in original.known)
        {
            if (bone != null && Find(name) is { } twin) twin.Rest = bone.Rest;
        }
    }
}
