using System.Text;

namespace Ferrowind.Rooms;

/// What a room or a player tells about itself: texts, whole numbers and bools by name. In a change, null takes one away.
public sealed class Properties : Dictionary<string, object?>
{
    public Properties() { }
    public Properties(IEnumerable<KeyValuePair<string, object?>> from) : base(from) { }

    public void Apply(Properties change)
    {
        foreach (var (name, value) in change)
            if (value == null) Remove(name);
            else this[name] = value;
    }

    /// Whether the table stays as small as the server keeps it.
    public bool HasRoomFor(Properties change)
    {
        var changed = new Properties(this);
        changed.Apply(change);
        return changed.Count <= Limits.Properties && changed.Sum(p => Encoding.UTF8.GetByteCount($"{p.Key}{p.Value}")) <= Limits.PropertyBytes;
    }
}
