namespace Ferrowind.Rooms;

/// The newest call of each name to each view, for those who join later.
sealed class KeptCalls
{
    const int Most = 8192;

    readonly OrderedDictionary<(int View, string Name), byte[]> calls = [];
    int bytes;

    public void Keep(int view, string name, ReadOnlySpan<byte> message)
    {
        if (calls.Remove((view, name), out var old)) bytes -= old.Length;
        if (bytes + message.Length > Most) return;
        calls.Add((view, name), message.ToArray());
        bytes += message.Length;
    }

    public void SendTo(Guest guest)
    {
        foreach (var message in calls.Values) guest.Send(message);
    }
}
