namespace Ferrowind.Engine.Assets.Files;

/// Keeps a loaded thing; once loosened, only as long as somebody else uses it.
internal sealed class Hold(object thing)
{
    readonly WeakReference loose = new(thing);
    object? firm = thing;

    public object? Thing => firm ??= loose.Target;

    public bool IsGone => firm == null && !loose.IsAlive;

    public void Loosen() => firm = null;
}
