namespace Ferrowind.Engine.Rendering;

/// Which batches of a scenery can be seen from where.
public sealed class SightTable
{
}
