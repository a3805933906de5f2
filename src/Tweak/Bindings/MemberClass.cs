using System.Reflection;

namespace Ostrikan.ReflectionEditor;

/// A field, a property or a method that can be changed or called. A method without parameters has no type.
public sealed record MemberClass(string Name, Type? ParamType, MemberTypes MemberT)
{
    public override string ToString() => $"[MC {MemberT}-{Name} ({ParamType}) ]";
}
