using Ferrowind.Engine.Assets;

namespace Ferrowind.Engine.Animation;

/// Another controller with some of its clips replaced.
public sealed class OverrideController(AnimatorController basis) : AnimatorController
{
    readonly Dictionary<string, Clip> replaced = [];

    internal override IReadOnlyDictionary<int, AnimatorParameter> Parameters => basis.Parameters;
    internal override IReadOnlyList<AnimatorLayer> Layers => basis.Layers;

    /// The replacement for a clip, by the name that it has in the basis; null brings the original back.
    public Clip? this[string originalClip]
    {
        get => replaced.GetValueOrDefault(originalClip);
        set
        {
            if (value == null) replaced.Remove(originalClip);
            else replaced[originalClip] = value;
        }
    }

    /// One of its own for a single body: what is replaced there shows on no other.
    public OverrideController Copy()
    {
        var copy = new OverrideController(basis);
        foreach (var (name, clip) in replaced) copy[name] = clip;
        return copy;
    }

    internal override Clip Played(Clip clip) => replaced.TryGetValue(clip.Name, out var other) ? other : basis.Played(clip);
}
