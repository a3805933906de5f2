/*
 * Lists the members of a type that can be edited, and reads, writes or calls them by name. The
 * Visit methods filter one type, and Describe turns what they find into MemberClass records.
 * Access by name goes through Field, Property and Method, which have Find ask each level from the
 * object's runtime type up to its last base. Both halves rely on Levels, because reflection on a
 * derived type leaves out the private members of its bases.
 */
using System.Reflection;

namespace Ostrikan.ReflectionEditor;

/// Finds what can be changed in an object by name, and changes it, however private it is.
public static class ReflectionUtils
{
    public const BindingFlags PublicBindingFlags = BindingFlags.Instance | BindingFlags.Public;
    public const BindingFlags PrivateBindingFlags = PublicBindingFlags | BindingFlags.NonPublic;

    static readonly Type[] _primitivesTypes = [typeof(string), typeof(bool), typeof(Vector3), typeof(int), typeof(float)];

    /// <summary>
    /// Any enumeration counts, but otherwise only the five listed types: double, long or a nullable
    /// int don't.
    /// </summary>
    public static bool IsPrimitive(Type type) => type.IsEnum || _primitivesTypes.Contains(type);

    /// By its full name, wherever it comes from.
    public static Type? GetType(string name) =>
        Type.GetType(name) ?? AppDomain.CurrentDomain.GetAssemblies().Select(module => module.GetType(name)).FirstOrDefault(type => type != null);

    // ---- What there is

    public static IEnumerable<PropertyInfo> VisitProperty(Type type, BindingFlags flags, bool checkWritable) =>
        type.GetProperties(flags)
            .Where(property => IsPrimitive(property.PropertyType) && (property.CanWrite || !checkWritable) && property.GetIndexParameters().Length == 0);

    /// <summary>
    /// An editable type is a value in itself, so its own fields, such as those of a Vector3, aren't
    /// offered.
    /// </summary>
    public static IEnumerable<FieldInfo> VisitField(Type type, BindingFlags flags) =>
        IsPrimitive(type) ? [] : type.GetFields(flags).Where(field => IsPrimitive(field.FieldType));

    /// <summary>
    /// Special names are property accessors, operators and the like. Open generic methods can't be
    /// invoked and are left out. The return type doesn't matter.
    /// </summary>
    public static IEnumerable<MethodInfo> VisitMethods(Type type, BindingFlags flags, bool addSpecailName) =>
        type.GetMethods(flags).Where(method => !method.ContainsGenericParameters && (addSpecailName || !method.IsSpecialName)
            && method.GetParameters() is { Length: <= 1 } parameters && parameters.All(parameter => IsPrimitive(parameter.ParameterType)));

    /// Of a type before those of its bases; in each properties, fields, methods.
    public static MemberClass[] GetPrimitiveMembers(Type type, BindingFlags flags) => [.. Levels(type).SelectMany(level =>
        VisitProperty(level, flags, checkWritable: true).Select(Describe)
            .Concat(VisitField(level, flags).Select(Describe))
            .Concat(VisitMethods(level, flags, addSpecailName: false).Select(Describe))).Distinct()];

    /// <summary>
    /// Other order than GetPrimitiveMembers: fields of all levels come first, then properties, then
    /// methods, so a base's field beats a property of the same name in the derived type. It also
    /// finds properties that can't be written. Null if there is none.
    /// </summary>
    public static MemberClass? GetPrimitiveMember(Type type, string name, BindingFlags flags) =>
        Levels(type).SelectMany(level => VisitField(level, flags)).Where(field => field.Name == name).Select(Describe).FirstOrDefault()
        ?? Levels(type)
            .SelectMany(level => VisitProperty(level, flags, checkWritable: false)).Where(property => property.Name == name).Select(Describe).FirstOrDefault()
        ?? Levels(type)
            .SelectMany(level => VisitMethods(level, flags, addSpecailName: false)).Where(method => method.Name == name).Select(Describe).FirstOrDefault();

    /// <summary>
    /// An inherited property turns up at several levels. Records compare by value, so Distinct
    /// leaves one for each name and type.
    /// </summary>
    public static MemberClass[] GetPrimitiveProperties(Type type, BindingFlags flags) =>
        [.. Levels(type).SelectMany(level => VisitProperty(level, flags, checkWritable: true)).Select(Describe).Distinct()];

    /// <summary>
    /// Looks at this type alone: inherited methods come along, except the private ones of its
    /// bases.
    /// </summary>
    public static MemberClass[] GetPrimitiveMethods(Type type, BindingFlags flags) => [.. VisitMethods(type, flags, addSpecailName: false).Select(Describe)];

    /// What a member gets whose wanted value is of another kind.
    public static object? GetDefaultParam(Type type)
    {
        // The value that GetValues puts first, for OperationType Equal; an enumeration without
        // values gives null.
        if (type.IsEnum) return Enum.GetValues(type) is { Length: > 0 } values ? values.GetValue(0) : null;
        if (!IsPrimitive(type)) throw new NotSupportedException($"Type not supported {type}");
        // Text has no constructor without parameters, so CreateInstance would throw for it. The
        // others become zero or false.
        return type == typeof(string) ? "" : Activator.CreateInstance(type);
    }

    // ---- What it is worth

    public static object? GetField(object target, string name) => Field(target, name).GetValue(target);
    /// <summary>
    /// SetValue doesn't convert freely: a value of an unsuitable type throws.
    /// </summary>
    public static void SetField(object target, string name, object? value) => Field(target, name).SetValue(target, value);
    public static Type GetFieldType(object target, string name) => Field(target, name).FieldType;

    public static object? GetProperty(object target, string name) => Property(target, name).GetValue(target);
    public static void SetProperty(object target, string name, object? value) => Property(target, name).SetValue(target, value);
    public static Type GetPropertyType(object target, string name) => Property(target, name).PropertyType;

    /// <summary>
    /// With null as the value, Method prefers an overload without parameters, and the result is
    /// then empty.
    /// </summary>
    public static Type[] GetMethodParamType(object target, string name) =>
        [.. Method(target, name, null).GetParameters().Select(parameter => parameter.ParameterType)];

    /// Without a value it is called without an argument.
    public static object? SetFunc(object target, string name, object? value) => Method(target, name, value).Invoke(target, value == null ? [] : [value]);

    static FieldInfo Field(object target, string name) => Find(target, name, level => level.GetField(name, PrivateBindingFlags));
    /// <summary>
    /// Without DeclaredOnly, a property that hides one of another type in a base could make
    /// GetProperty throw for ambiguity. Level by level, the most derived one wins.
    /// </summary>
    static PropertyInfo Property(object target, string name) =>
        Find(target, name, level => level.GetProperty(name, PrivateBindingFlags | BindingFlags.DeclaredOnly));

    /// The one that takes the value, when there are several.
    static MethodInfo Method(object target, string name, object? value) => Find(target, name, level =>
        VisitMethods(level, PrivateBindingFlags, addSpecailName: false).Where(method => method.Name == name)
            .OrderByDescending(method => method.GetParameters().FirstOrDefault()?.ParameterType == value?.GetType()).FirstOrDefault());

    /// <summary>
    /// Stops at the first level that has the name. For methods that level also decides among
    /// overloads: a matching type sorts first, and if none matches, the first of that name is taken
    /// and Invoke judges the argument.
    /// </summary>
    static T Find<T>(object target, string name, Func<Type, T?> look) where T : MemberInfo =>
        Levels(target.GetType()).Select(look).FirstOrDefault(found => found != null) ?? throw new MissingMemberException(target.GetType().FullName, name);

    /// <summary>
    /// Starts with the type itself and ends after object, which has no base.
    /// </summary>
    static IEnumerable<Type> Levels(Type type)
    {
        for (var level = type; level != null; level = level.BaseType) yield return level;
    }

    static MemberClass Describe(PropertyInfo property) => new(property.Name, property.PropertyType, MemberTypes.Property);
    static MemberClass Describe(FieldInfo field) => new(field.Name, field.FieldType, MemberTypes.Field);
    /// <summary>
    /// Null marks a method without parameters; VisitMethods has let through none with more than
    /// one.
    /// </summary>
    static MemberClass Describe(MethodInfo method) => new(method.Name, method.GetParameters().FirstOrDefault()?.ParameterType, MemberTypes.Method);
}
