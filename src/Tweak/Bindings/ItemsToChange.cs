/*
 * Changes a member of a scene object that is known only by the names of its component and member.
 * Override has Resolve find both by reflection, reads the current value, lets Operator combine it
 * with the parameter and writes the result; a method is called instead. The first value read is
 * kept in oldValue, which UndoOverride writes back. The parameter exists twice, as JSON text in
 * param and as a value in _input, and the Input setter keeps the two in step.
 */
using System.Reflection;
using Ostrikan.Common;
using Ostrikan.ReflectionEditor;

namespace Ostrikan;

/// A binding: sets one member of one thing in the running game, or calls it, and can put the old value back.
public sealed partial class ItemsToChange
{
    public SceneObject? go;
    public OperationType operation;
    public bool disabled;

    string param = "";
    object? _input;
    object? _realComp;
    MemberClass? _realMemberInfo;
    /// <summary>
    /// Needed beside oldValue, since null can be a genuine old value of a text member.
    /// </summary>
    bool wasApplied;

    /// Of the member, before the first change.
    public object? oldValue { get; private set; }

    /// The control in the panel.
    public UiButton? Button { get; set; }

    /// The full name of the component's type; that of SceneObject means the object itself.
    public string Component { get; set; } = "";

    public string Variable
    {
        get;
        set
        {
            // Parameter, target and member info belong to the former member, so a new name drops
            // them all. Setting the same name again keeps them.
            if (field == value) return;
            (field, param, _input, _realComp, _realMemberInfo) = (value, "", null, null, null);
        }
    } = "";

    public Type? ComponentType => go == null || Component == "" ? null : ReflectionUtils.GetType(Component);
    /// <summary>
    /// Until Find has stored the member, each call searches by reflection again.
    /// </summary>
    public MemberClass? VariableClassInfo => _realMemberInfo ?? GetVarInfo();
    /// <summary>
    /// Null when the member isn't found, and also for a method without parameters.
    /// </summary>
    public Type? VariableType => VariableClassInfo?.ParamType;
    public bool IsValid => go != null && Component != "" && Variable != "";

    /// For whoever writes bindings.
    public string[] AllComponents =>
        go == null ? []
            : [.. go.GetAll<Component>().Select(part => part.GetType().FullName!).Append(typeof(SceneObject).FullName!).Order(StringComparer.Ordinal)];
    public string[] AllVariables => ComponentType is not { } type ? []
        : [.. ReflectionUtils.GetPrimitiveMembers(type, ReflectionUtils.PrivateBindingFlags).Select(member => member.Name).Order(StringComparer.Ordinal)];

    /// <summary>
    /// The text holds an enumeration as a number; GetData needs the member's type to turn it back.
    /// </summary>
    public object? ParsedInput => param == "" || VariableType is not { } type ? null : ForJson.Parse(param).GetData(type);

    /// A value of another kind than the member becomes the member's usual one.
    public object? Input
    {
        get => _input ??= ParsedInput;
        set
        {
            // Read before _input is replaced, because the getter returns _input itself once it is
            // set.
            object? before = Input;
            // The type has to match exactly: the int 3 or the text "3" for a float member becomes
            // 0, not 3.
            _input = VariableType is not { } type ? null : value?.GetType() == type ? value : ReflectionUtils.GetDefaultParam(type);
            // If the type is unknown and no value could be read before, the text is kept, so a
            // member that can't be found at the moment doesn't cost the binding its parameter.
            if (_input == null) param = before == null ? param : "";
            else if (!_input.Equals(before)) param = new ForJson(_input).ToString();
        }
    }

    /// <summary>
    /// Names can repeat along the base types. The first wins: the most derived level, and there
    /// properties before fields before methods.
    /// </summary>
    public MemberClass? GetVarInfo() => Variable == "" || ComponentType is not { } type ? null
        : ReflectionUtils.GetPrimitiveMembers(type, ReflectionUtils.PrivateBindingFlags).FirstOrDefault(member => member.Name == Variable);

    /// The new value, from the old one and the parameter.
    public object? Operator(object? a, object? b)
    {
        // An operation outside the enumeration makes numbers, vectors and flags end in the
        // exception below. For these b must have exactly the type of a, as unboxing doesn't
        // convert; ParsedInput sees to that. Texts and enumerations just take b, whatever the
        // operation.
        bool isKnown = Enum.IsDefined(operation);
        return a switch
        {
            int x when isKnown => Calculate(x, (int)b!),
            float x when isKnown => Calculate(x, (float)b!),
            Vector3 x when isKnown => Calculate(x, (Vector3)b!),
            bool x when isKnown => operation == OperationType.Equal ? b : !x,
            string or Enum => b,
            null when VariableType == typeof(string) => b,
            _ => throw new NotSupportedException($"Type of objects are unknown or not supported {VariableType} operator {operation}"),
        };
    }

    /// Sets the member, or calls it.
    public void Override(bool info, string? desc = null)
    {
        if (disabled)
        {
            if (info) Log.Error("Disabled: " + ToString(true));
            return;
        }
        if (!Resolve()) return;
        var (target, member) = (_realComp!, _realMemberInfo!);
        if (member.MemberT == MemberTypes.Method)
        {
            // A null parameter means a call without an argument. Calls leave wasApplied alone, so
            // there is nothing to undo.
            object? result = ReflectionUtils.SetFunc(target, Variable, ParsedInput);
            if (info) Log.Warning($"{OverrideInfo(false, desc)} === {result}");
            return;
        }
        // Each call starts from the current value: Add 5 on 10 gives 15, then 20, while oldValue
        // stays 10. Operator runs before oldValue is recorded, so a kind it rejects leaves no
        // trace.
        object? current = GetValue(target, member), wanted = Operator(current, ParsedInput);
        if (!wasApplied) (oldValue, wasApplied) = (current, true);
        if (info) Log.Info($"{OverrideInfo(false, desc)} {current},{ParsedInput} => {wanted}");
        SetValue(target, member, wanted);
    }

    /// Back to the value before the first change, whatever happened since. What was never changed stays.
    public bool UndoOverride(bool info)
    {
        if (disabled || go == null)
        {
            if (info) Log.Info("Disabled: " + ToString(true));
            return true;
        }
        if (info) Log.Info(OverrideInfo(true, null));
        // Find instead of Resolve: a target that has gone is passed over without a warning.
        // wasApplied stays set, so a later Override doesn't record a new oldValue.
        if (wasApplied && Find()) SetValue(_realComp!, _realMemberInfo!, oldValue);
        return true;
    }

    /// Looks for target and member ahead of their use.
    public void Setup() => Resolve();

    public object? GetValue() => Ask(isMethod: false, GetValue);
    public Type GetValueType() => Ask(isMethod: false, (_, member) => member.ParamType!);
    public Type[] GetMethodParamTypes() => Ask(isMethod: true, (target, member) => ReflectionUtils.GetMethodParamType(target, member.Name));

    static Log Log => World.Current.Log;

    /// <summary>
    /// The common way in for the three questions above. Unlike Override it throws when disabled,
    /// not found or of the wrong sort, since the caller needs an answer.
    /// </summary>
    T Ask<T>(bool isMethod, Func<object, MemberClass, T> answer)
    {
        if (disabled)
        {
            Log.Error("Disabled: " + ToString(true));
            throw new InvalidOperationException("Object disabled");
        }
        if (!Resolve()) throw new InvalidOperationException(IsValid ? "Object failed" : "Object not valid");
        // Read from the left: whether the member is a method has to equal isMethod.
        if (_realMemberInfo!.MemberT == MemberTypes.Method == isMethod) return answer(_realComp!, _realMemberInfo);
        Log.Error($"Get Type not supported {_realMemberInfo} by {this}");
        throw new InvalidOperationException($"Object failed due to invalid type {_realMemberInfo}");
    }

    /// <summary>
    /// Logs why it failed. After true, _realComp and _realMemberInfo are both set.
    /// </summary>
    bool Resolve()
    {
        if (!IsValid) Log.Error(OverrideInfo(false, "Failed - configuration invalid"));
        else if (!Find()) Log.Warning(OverrideInfo(false, "Failed"));
        else return true;
        return false;
    }

    bool Find()
    {
        // A destroyed component is dropped so that the next line can find another of its type on
        // the object. The member info describes the type and remains usable.
        if (_realComp is EngineObject { IsDestroyed: true }) _realComp = null;
        _realComp ??= ComponentType is not { } type ? null : type == typeof(SceneObject) ? go : go!.GetAll(type).FirstOrDefault();
        _realMemberInfo ??= GetVarInfo();
        return _realComp != null && _realMemberInfo != null;
    }

    static object? GetValue(object target, MemberClass member) =>
        member.MemberT == MemberTypes.Field ? ReflectionUtils.GetField(target, member.Name) : ReflectionUtils.GetProperty(target, member.Name);

    static void SetValue(object target, MemberClass member, object? value)
    {
        if (member.MemberT == MemberTypes.Field) ReflectionUtils.SetField(target, member.Name, value);
        else if (member.MemberT == MemberTypes.Property) ReflectionUtils.SetProperty(target, member.Name, value);
    }

    /// <summary>
    /// Division by zero gives 0 instead of an exception. The detour over long is for int.MinValue /
    /// -1, which would throw as int division. 7 / 2 gives 3.
    /// </summary>
    int Calculate(int a, int b) => operation switch
    {
        OperationType.Add => a + b,
        OperationType.Substract => a - b,
        OperationType.Mul => a * b,
        OperationType.Div => b == 0 ? 0 : (int)((long)a / b),
        _ => b,
    };

    /// <summary>
    /// Here division by zero doesn't throw: it gives infinity, or NaN for 0 / 0.
    /// </summary>
    float Calculate(float a, float b) => operation switch
    {
        OperationType.Add => a + b,
        OperationType.Substract => a - b,
        OperationType.Mul => a * b,
        OperationType.Div => a / b,
        _ => b,
    };

    Vector3 Calculate(Vector3 a, Vector3 b) => operation switch
    {
        OperationType.Add => a + b,
        OperationType.Substract => a - b,
        OperationType.Mul => a * b,
        OperationType.Div => a / b,
        _ => b,
    };
}
