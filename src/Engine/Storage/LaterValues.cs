using System.Runtime.CompilerServices;

namespace Ferrowind.Engine.Storage;

/// What later versions of the game have written at the end of a record, and this one can't read: it goes back to the disk with the record.
sealed class LaterValues
{
    readonly ConditionalWeakTable<object, Rest> all = [];

    /// Once for each record that was read.
    public void Keep(object record, int version, byte[] values) => all.Add(record, new(version, values));

    public (int Version, byte[] Values)? Of(object record) => all.TryGetValue(record, out var rest) ? (rest.Version, rest.Values) : null;

    sealed record Rest(int Version, byte[] Values);
}
