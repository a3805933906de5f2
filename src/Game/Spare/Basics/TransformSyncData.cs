using System.Text.Json;

namespace Ferrowind;

/// Where something stands, as text.
public sealed class TransformSyncData
{
    static readonly JsonSerializerOptions plain = new() { IncludeFields = true, IgnoreReadOnlyProperties = true };

    public Vector3 position;
    public Quaternion rotation = Quaternion.Identity;

    public string SerializeTransformSyncData() => JsonSerializer.Serialize(this, plain);
    public static TransformSyncData? DeserializeTransformSyncData(string text) => JsonSerializer.Deserialize<TransformSyncData>(text, plain);
}
