/*
 * Keeps the values of the enumeration called enumName and an index to the one shown on the button.
 * A click moves on and raises onValueChange, while ChangeValue moves the index silently. OnCreate
 * must run before either, as it fills the values and finds the label.
 */
using Ostrikan.ReflectionEditor;

namespace Ostrikan;

/// Steps through the values of an enumeration.
public sealed class EnumButton : Component
{
    public Button callBackButton = null!;

    /// The full name of the type.
    public string enumName = "";

    Type bindedEnum = null!;
    object[] enumValues = [];
    Text text = null!;
    int enumIndex;

    public event Action<object>? onValueChange;

    protected override void OnCreate()
    {
        bindedEnum = ReflectionUtils.GetType(enumName) ?? throw new InvalidOperationException($"There is no enumeration {enumName}");
        // Enum.GetValues sorts by unsigned number, so clicks follow that order and not the order
        // of declaration.
        enumValues = [.. Enum.GetValues(bindedEnum).Cast<object>()];
        text = callBackButton.Object.GetBelow<Text>(hidden: true)!;
        callBackButton.Clicked += UserClick;
        Show();
    }

    public void ChangeValue(object value)
    {
        int found = Array.IndexOf(enumValues, value);
        // A boxed value equals only one of the same enumeration, so one of another type is matched
        // by its name.
        if (found < 0) found = Array.FindIndex(enumValues, each => each.ToString() == value.ToString());
        if (found < 0)
        {
            World.Log.Error($"Enum value not supported {value} for {bindedEnum}");
            return;
        }
        enumIndex = found;
        Show();
    }

    public void UserClick()
    {
        // The remainder leads from the last value back to the first: of three, index 2 is followed
        // by 0.
        enumIndex = (enumIndex + 1) % enumValues.Length;
        Show();
        onValueChange?.Invoke(enumValues[enumIndex]);
    }

    void Show() => text.Value = enumValues[enumIndex].ToString()!;
}
