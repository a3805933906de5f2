using System.Text.Json.Serialization;

namespace Ferrowind;

public sealed partial class GameStartData
{
    Guid? instanceID;

    /// Tells this record from all others. It doesn't travel, and is drawn when somebody asks: matches of equal seeds stay equal.
    [JsonIgnore]
    public Guid InstanceID
    {
        get => instanceID ??= Draw();
        set => instanceID = value;
    }

    static Guid Draw()
    {
        var bytes = new byte[16];
        foreach (ref byte each in bytes.AsSpan()) each = (byte)World.Current.Random.Range(0, 256);
        return new(bytes);
    }
}
