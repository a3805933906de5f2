namespace Ferrowind.Engine;

/// A load or unload that was asked for; one that is not carried out counts as done, too.
public sealed class SceneLoad
{
    internal SceneLoad() { }

    public bool Done { get; internal set; }
}
