using System.Net;

namespace Ferrowind.Rooms;

/// Knows who may come in. Asked for each request, on the thread that receives it: the answer has to be quick and to change nothing.
public interface IDoor
{
    /// The byte that tells him why not, or null.
    byte? Refuse(IPAddress from, ReadOnlySpan<byte> request);
}
