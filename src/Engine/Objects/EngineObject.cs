namespace Ferrowind.Engine;

/// What lives in a world and can be destroyed. A destroyed one equals null, but ?. and "is null" don't know that: write x.Live()?.Foo().
public abstract class EngineObject
{
    private protected EngineObject(World world)
    {
        World = world;
        Id = world.Objects.NextId();
    }

    public World World { get; }
    public int Id { get; }
    public bool IsDestroyed { get; internal set; }
    public abstract string Name { get; set; }

    public static bool operator ==(EngineObject? a, EngineObject? b) => ReferenceEquals(a, b) || IsGone(a) && IsGone(b);
    public static bool operator !=(EngineObject? a, EngineObject? b) => !(a == b);

    // By identity, so that a destroyed object can still be taken out of a list or map; the same in every run, so that sets keep their order.
    public sealed override bool Equals(object? obj) => ReferenceEquals(this, obj);
    public sealed override int GetHashCode() => Id;

    static bool IsGone(EngineObject? o) => o is null || o.IsDestroyed;
}
