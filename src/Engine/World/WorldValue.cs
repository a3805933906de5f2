namespace Ferrowind.Engine;

/// What a static field is for a whole program, for one world: each sees its own value. A destroyed object in it reads as null.
public sealed class WorldValue<T>(Func<T>? first = null)
{
    readonly int slot = World.TakeSlot();

    public T Value
    {
        get
        {
            var value = World.Current.Cell(slot, first).Value;
            return value is EngineObject { IsDestroyed: true } ? default! : value;
        }
        set => World.Current.Cell(slot, first).Value = value;
    }
}
