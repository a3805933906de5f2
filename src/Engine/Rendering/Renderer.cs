using Ferrowind.Engine.Animation;

namespace Ferrowind.Engine.Rendering;

/// Something that can be seen.
public abstract class Renderer : Component
{
    Material[] materials = [];
    bool ownsFirst;

    /// Whether it lay in the view of a camera in the last frame; walls don't count.
    [field: NotCopied]
    public bool IsSeen { get; internal set; }

    /// This renderer's own material, copied from the shared one at the first use.
    public Material Material
    {
        get
        {
            if (!ownsFirst) OwnFirst();
            return materials[0];
        }
        set => SharedMaterials = materials.Length < 2 ? [value] : [value, .. materials.AsSpan(1)];
    }

    /// One for each part of the mesh; those beyond the last part only add their outline.
    public Material[] SharedMaterials
    {
        get => materials;
        set
        {
            materials = value;
            ownsFirst = false;
            ChangeLooks();
        }
    }

    /// Whether it is switched on, and whether the stage still has it on its list.
    [field: NotCopied]
    internal bool Shown { get; private set; }
    [field: NotCopied]
    internal bool Listed { get; set; }

    /// Where it was in the last frame.
    [field: NotCopied]
    internal Bounds Box { get; set; }

    /// The box that holds it in the world; false when there is nothing to see.
    internal abstract bool Measure(out Bounds box);

    internal override void OnCopied(Component from)
    {
        if (ownsFirst) OwnFirst();
    }

    /// The animator that moves it, if any: it may rest while nobody sees its renderers.
    [field: NotCopied]
    internal Animator? Animator { get; private set; }

    protected override void OnEnable()
    {
        Shown = true;
        Animator = Object.GetAbove<Animator>();
        World.Stage.Add(this);
    }

    protected override void OnDisable() => Shown = false;

    private protected void ChangeLooks()
    {
        if (Shown) World.Stage.Announce(this);
    }

    void OwnFirst()
    {
        materials = materials.Length == 0 ? [new()] : [materials[0].Copy(), .. materials.AsSpan(1)];
        ownsFirst = true;
    }
}
