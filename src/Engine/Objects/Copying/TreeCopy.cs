/*
 * Copies a scene object and all below it in passes whose order matters. Make first creates the
 * twins of all objects and components, so that a reference between any two of them can be
 * translated, then fills the components' fields, and only then binds delegates, whose targets must
 * have their twins by that time. OnCopied comes after that, and the pose last. The map from
 * originals to twins is shared by all passes and by FieldCopier and ReferenceCopier, which call
 * back into Value, Fill and Bind.
 */
namespace Ferrowind.Engine.Copying;

/// One copying of an object with everything below it.
internal sealed class TreeCopy
{
    readonly World world;
    readonly bool isLive; // then its subscribers stay with the original
    readonly List<SceneObject> originals = []; // parents before children
    readonly Dictionary<object, object> twins = new(ReferenceEqualityComparer.Instance);
    readonly List<(object Original, object Twin, FieldCopier.Copy Copy)> delegates = [];

    TreeCopy(SceneObject original)
    {
        world = original.World;
        isLive = !original.Root.IsTemplate && !original.Transform.IsHeld;
        Gather(original);
    }

    /// Without a parent the twin stands at the scene's root, where the original stands in the world.
    public static SceneObject Make(SceneObject original, Vector3? position, Quaternion? rotation, Transform? parent)
    {
        var copy = new TreeCopy(original);
        foreach (var o in copy.originals) copy.MakeTwin(o, ReferenceEquals(o, original) ? parent : copy.TwinOf(o.Transform.Parent!));
        foreach (var o in copy.originals) copy.FillComponents(o);
        for (int i = 0; i < copy.delegates.Count; i++) // a lambda's variables may hold further ones
        {
            var (from, to, bind) = copy.delegates[i];
            bind(from, to, copy);
        }
        foreach (var o in copy.originals)
            foreach (var component in o.Components) copy.TwinOf(component).OnCopied(component);

        var twin = copy.TwinOf(original.Transform);
        // A pose relative to the old parent would mean another place at the root, so the world
        // pose is set again, even if the caller gave neither position nor rotation.
        bool leavesParent = parent is null && original.Transform.Parent is not null;
        if (rotation is not null || leavesParent) twin.Rotation = rotation ?? original.Transform.Rotation;
        if (position is not null || leavesParent) twin.Position = position ?? original.Transform.Position;
        return twin.Object;
    }

    /// What the twin has in place of a value of its original.
    public static T Value<T>(T value, TreeCopy copy)
    {
        if (!typeof(T).IsValueType) return (T)copy.Reference(value)!;
        // Boxing twice gives two separate boxes, and the copier writes into the second. A nullable
        // without a value boxes to null and is returned as it is; one with a value boxes as the
        // inner struct, so GetType finds the fields that count.
        object? original = value, twin = value;
        if (CopyRules.IsOwn(typeof(T))) return default!;
        if (original is null) return value;
        FieldCopier.Of(original.GetType()).Values(original, twin!, copy);
        return (T)twin!;
    }

    public void Note(object original, object twin) => twins.Add(original, twin);

    public void Fill(object original, object twin)
    {
        Note(original, twin);
        var fields = FieldCopier.Of(original.GetType());
        fields.Values(original, twin, this);
        // Inner objects are made without a constructor, so even with a live original they need
        // their plain delegates; only event subscribers are left out. Components of a live
        // original get no delegates at all, see FillComponents.
        if ((isLive ? fields.DelegatesButEvents : fields.Delegates) is { } copy) delegates.Add((original, twin, copy));
    }

    /// A method of an inner object becomes that of its twin, a lambda gets variables of its own.
    public Delegate Bind(Delegate original)
    {
        if (!original.HasSingleTarget) return Delegate.Combine(Array.ConvertAll(original.GetInvocationList(), Bind))!;
        if (original.Target is not { } target) return original;
        // A lambda that uses only "this" is a method of the component itself and finds its twin in
        // the map. One with captured locals gets a copy of them, shared by all lambdas that had
        // the same variables. Any other target stays.
        object twin = twins.GetValueOrDefault(target) ?? (CopyRules.IsLambda(target.GetType()) ? Reference(target)! : target);
        return ReferenceEquals(twin, target) ? original : Delegate.CreateDelegate(original.GetType(), twin, original.Method);
    }

    object? Reference(object? original)
    {
        if (original is null) return null;
        // This must come before the next test: engine objects inside the tree lead to their twins,
        // those outside stay as they are.
        if (twins.TryGetValue(original, out object? twin)) return twin;
        if (original is EngineObject) return original;
        if (CopyRules.IsOwn(original.GetType())) return null;
        return world.Assets.Owns(original) ? original : ReferenceCopier.Of(original.GetType())(original, this);
    }

    T TwinOf<T>(T original) where T : Component => (T)twins[original];

    void Gather(SceneObject original)
    {
        originals.Add(original);
        for (int i = 0; i < original.Transform.Count; i++) Gather(original.Transform[i].Object);
    }

    void MakeTwin(SceneObject original, Transform? parent)
    {
        var twin = new SceneObject(world, original.Name, parent, original.Transform.GetType())
            { Tag = original.Tag, Layer = original.Layer, Active = original.Active };
        twin.AddTwins(original.Components);
        Note(original, twin);
        // Pairs by index, so AddTwins must leave the twin's components in the original's order.
        for (int i = 0; i < original.Components.Length; i++) Note(original.Components[i], twin.Components[i]);
    }

    void FillComponents(SceneObject original)
    {
        foreach (var from in original.Components)
        {
            var to = TwinOf(from);
            var fields = FieldCopier.Of(from.GetType());
            fields.Values(from, to, this);
            if (!isLive && fields.Delegates is { } copy) delegates.Add((from, to, copy));
        }
    }
}
