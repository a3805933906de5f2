using Ferrowind.Engine.Assets;

namespace Ferrowind.Engine.Animation;

/// What a body can do: parameters that the game sets, and layers of states between which they lead. Built in code, shared by many animators.
public class AnimatorController
{
    readonly Dictionary<int, AnimatorParameter> parameters = [];
    readonly List<AnimatorLayer> layers = [];

    internal virtual IReadOnlyDictionary<int, AnimatorParameter> Parameters => parameters;
    internal virtual IReadOnlyList<AnimatorLayer> Layers => layers;

    public void AddParameter(string name, ParameterKind kind, float start = 0) => parameters[Animator.Id(name)] = new(kind, start);

    /// Later layers lie over earlier ones. Bones names those that the layer moves, with all below them; without any it moves the whole body.
    public AnimatorLayer AddLayer(string name, params string[] bones)
    {
        var layer = new AnimatorLayer(name, bones);
        layers.Add(layer);
        return layer;
    }

    /// The clip that is played in place of one that a state names.
    internal virtual Clip Played(Clip clip) => clip;
}
