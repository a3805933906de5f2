using System.Security.Cryptography;

namespace Ferrowind.Rooms;

/// A player's place in a room. It can outlive his connection.
sealed class Seat(int number)
{
    public int Number => number;
    public string Name { get; private set; } = "";
    public Properties Properties { get; } = [];
    public KeptCalls Kept { get; } = new();
    public Guest? Guest { get; private set; }
    public long LeftAt { get; private set; }

    /// Only who shows it gets the seat back.
    public byte[] Key { get; } = new byte[Limits.SeatKey];

    public void Take(Guest guest)
    {
        (Guest, Name) = (guest, guest.Name);
        RandomNumberGenerator.Fill(Key);
    }

    public void Leave(long now) => (Guest, LeftAt) = (null, now);

    public bool IsKeptFor(ReadOnlySpan<byte> key) => Guest == null && CryptographicOperations.FixedTimeEquals(key, Key);
}
