namespace Ostrikan.Common;

/// A vector as its type and its numbers.
public sealed record SerilizeWrapper(Type t, float[] data)
{
    public override string ToString() => $"[SWrapper {t} = {data.GetType()}? ({data})]";
}
