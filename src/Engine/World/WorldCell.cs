namespace Ferrowind.Engine;

/// What one world keeps for one WorldValue.
internal sealed class WorldCell<T>
{
    public T Value = default!;
}
