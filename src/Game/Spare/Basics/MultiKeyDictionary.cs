namespace Ferrowind;

/// A map of maps; reading an unknown first key makes its inner map.
public sealed class MultiKeyDictionary<TFirst, TSecond, TValue> : Dictionary<TFirst, Dictionary<TSecond, TValue>> where TFirst : notnull where TSecond : notnull
{
    public new Dictionary<TSecond, TValue> this[TFirst key]
    {
        get
        {
            if (!TryGetValue(key, out var inner)) base[key] = inner = [];
            return inner;
        }
    }

    public bool ContainsKey(TFirst key, TSecond second) => TryGetValue(key, out var inner) && inner.ContainsKey(second);
}
